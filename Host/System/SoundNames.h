// Which file is heard for the name of a sound.
#pragma once

#include <string>
#include <string_view>

// Its path for ReadAsset; "" when the name has no file and no rule covers it.
std::string PathOfSound(std::string_view name);
