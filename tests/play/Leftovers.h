#pragma once

#include <string>
#include <vector>

namespace rooftop {

struct PlayedGame;

// What stands in the town and belongs to none of its missions: places, enemies, marks and columns of light.
std::vector<std::string> FindLeftovers(PlayedGame& game);

// What the player and the town lack for free play: control of the hero, time, the camera, open roads, the town's music, buttons.
std::vector<std::string> FindTaken(PlayedGame& game);

} // namespace rooftop
