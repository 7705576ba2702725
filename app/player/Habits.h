#pragma once

#include "app/player/Habit.h"
#include "base/container/Container.h"

#include <memory>
#include <vector>

namespace rooftop {

class PhoneHands;

// All habits of the player, the most urgent first.
std::vector<std::shared_ptr<Habit>> LearnHabits(Container& services, PhoneHands& hands);

// Its constructor takes the hands, and then what it wants of the game.
#define HABIT(Name) \
	std::shared_ptr<Habit> Learn##Name(Container& services, PhoneHands& hands) { return services.Create<Name>(hands); }

} // namespace rooftop
