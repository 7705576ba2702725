#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/flow/Waits.h"
#include "game/units/IPlayerProvider.h"

#include <utility>

namespace rooftop {

namespace {

// Somebody calls him in the middle of a fight, and the game goes on without him.
class LookAway final : public Habit
{
public:
	LookAway(PhoneHands& hands, const IPlayerProvider& players) : _hands(hands), _players(players) {}

	bool IsTime() override { return _hands.Mood.IsCalledAway && _players.IsInBattle().Value(); }

	Flow<> Act() override
	{
		constexpr int Minute = 60 * 60; // in frames
		_hands.Mood.IsCalledAway = false;
		_hands.Rest();
		return Frames(_hands.Chance.Next(Minute / 2, 2 * Minute));
	}

private:
	PhoneHands& _hands;
	const IPlayerProvider& _players;
};

} // namespace

HABIT(LookAway)

} // namespace rooftop
