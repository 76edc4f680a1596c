#pragma once

#include "OrvoEngine/Scripts/Font.h"
