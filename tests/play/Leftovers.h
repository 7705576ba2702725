#pragma once

#include <string>
#include <vector>

namespace rooftop {

struct PlayedGame;

// What stands in the town and belongs to none of its missions: places, enemies, marks and columns of light.
std::vector<std::string> FindLeftovers(PlayedGame& game);

} // namespace rooftop
