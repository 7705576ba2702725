#pragma once

#include "app/testing/snapshots/GameSnapshot.h"

#include <string_view>

namespace rooftop {

// Snapshots as text, a line each for what they hold:
//
//     DeviceId;3f2c...
//     GameState_3f2c...;{"ClientVersion":"3.44.0",...}
//     RandomSeed;00000000-0000-0000-0000-000000000000
//     ---INPUTS---
//     0.55;Stick;0.3_1
//     ---PLAYER---
//     {"BodyPosition":...}
//     ---ENEMIES--
//     {"BodyPosition":...}
class GameSnapshotConverter
{
public:
	static std::string Convert(const GameSnapshot& snapshot);

	// A FormatException tells the first line that can't be read.
	static GameSnapshot Convert(std::string_view text, std::string name);
};

} // namespace rooftop
