#pragma once

#include <string>
#include <vector>

namespace rooftop {

// What events tell of the level that is played.
struct BaseLevelAnalytic
{
	std::string LevelScheme;  // the mission's template
	std::string LevelType;    // the chain of missions that it belongs to
	int ChainMissionNumber = 0;
	std::string MissionPoint; // where it was placed
	std::vector<std::string> CompletedArcs;
};

} // namespace rooftop
