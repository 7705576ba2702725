#pragma once

namespace rooftop {

// What the level analytics tell of a mission.
enum class LevelPlayAction
{
	Start = 0,
	Accept = 1,
	Complete = 2,
	Fail = 3,
};

} // namespace rooftop
