#pragma once

#include <string>

namespace rooftop {

// Where the game's content lies: what the environment variable ROOFTOP_CONTENT says, or else the nearest
// folder `content` beside the program or above it.
std::string FindContentFolder();

} // namespace rooftop
