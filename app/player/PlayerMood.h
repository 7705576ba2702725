#pragma once

#include "base/maths/Vector3.h"

#include <vector>

namespace rooftop {

// What the player who plays by himself is after.
struct PlayerMood
{
	bool IsExploring = false;    // what the town and its menus offer beside the story, with another hero
	bool IsCalledAway = false;   // he will be called away in the next fight
	double LooksUpAt = 0;        // seconds; until then he only wants to fight, whatever the game shows him
	std::vector<Vector3> Boxes;  // that his sense has shown him
	std::vector<Vector3> Boring; // marks beside the story at which nothing happened
};

} // namespace rooftop
