/*
 * Builds a player from a seed and runs him: in each round Play lets the first habit act whose time
 * has come, so their order is their rank. The seed settles how he starts, and Explore later draws
 * his payments anew.
 */
#include "app/player/PhonePlayer.h"

#include "app/player/Habits.h"
#include "engine/flow/Waits.h"
#include "engine/phone/StoreStandIn.h"

#include <algorithm>
#include <cstdlib>

namespace rooftop {

PhonePlayer::PhonePlayer(Container& services, int seed) : _hands(seed), _habits(LearnHabits(services, _hands))
{
	constexpr double FirstFight = 60;
	// Seed -17 gives 7, which both pays and waits for the first fight; 9 only pays.
	const int mood = std::abs(seed % 10);
	_hands.Mood.LooksUpAt = mood == 7 || mood == 8 ? FirstFight : 0;
	StoreStandIn::Current().PaymentsLeft = mood > 6 ? 5 : 0; // enough for the first hero, who comes after smaller offers
}

PhonePlayer::~PhonePlayer() = default;

void PhonePlayer::Explore()
{
	// Next leaves out its upper bound, so 3 means one chance in three.
	const auto isOneOf = [this](int evenings) { return _hands.Chance.Next(0, evenings) == 0; };
	_hands.Mood.IsExploring = true;
	_hands.Mood.IsCalledAway = isOneOf(3);
	StoreStandIn::Current().PaymentsLeft = isOneOf(5) ? 1 : 0;
}

Flow<> PhonePlayer::Play()
{
	for (;;)
	{
		const auto habit = std::ranges::find_if(_habits, [](const auto& known) { return known->IsTime(); });
		if (habit != _habits.end())
			co_await (*habit)->Act();
		// Waits even if no habit acted, or the loop would never give the frame back.
		co_await NextFrame();
	}
}

} // namespace rooftop
