#pragma once

#include "app/player/PhoneHands.h"

#include <memory>
#include <vector>

namespace rooftop {

class Container;
class Habit;

// Plays the game as somebody with a phone would: he sees what the camera and the canvas show, moves the hero with his left
// thumb, and does the rest with the right one. What he knows stands in `Habits.cpp`. He touches the prices of the shop like
// all else, but mostly turns back when it comes to paying.
class PhonePlayer
{
public:
	PhonePlayer(Container& services, int seed);
	~PhonePlayer();

	// From now on he looks for what there is beside the story. On some days he buys one thing for real money.
	void Explore();

	// Plays until somebody takes the phone away from him.
	Flow<> Play();

private:
	PhoneHands _hands;
	std::vector<std::shared_ptr<Habit>> _habits;
};

} // namespace rooftop
