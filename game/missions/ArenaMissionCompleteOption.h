#pragma once

namespace rooftop {

// What the player chooses after a mission of an arena.
enum class ArenaMissionCompleteOption
{
	NextLevel = 0,
	Leave = 1,
};

} // namespace rooftop
