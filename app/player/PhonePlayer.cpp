#include "app/player/PhonePlayer.h"

#include "app/player/Habits.h"
#include "engine/flow/Waits.h"

#include <algorithm>

namespace rooftop {

PhonePlayer::PhonePlayer(Container& services, int seed) : _hands(seed), _habits(LearnHabits(services, _hands)) {}

PhonePlayer::~PhonePlayer() = default;

void PhonePlayer::Explore() { _hands.Mood.IsExploring = true; }

Flow<> PhonePlayer::Play()
{
	for (;;)
	{
		const auto habit = std::ranges::find_if(_habits, [](const auto& known) { return known->IsTime(); });
		if (habit != _habits.end())
			co_await (*habit)->Act();
		co_await NextFrame();
	}
}

} // namespace rooftop
