#pragma once

#include <functional>
#include <string>

#include "Host/Core/Value.h"

// The label, with the text that this gives: the time that something still takes, which is read again with each tick.
Value TimeLeft(const Value& label, const std::function<std::string()>& read);
