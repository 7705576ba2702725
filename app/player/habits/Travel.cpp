#include "app/player/ChooseMark.h"
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "app/player/Walk.h"
#include "base/maths/Maths.h"
#include "engine/frame/FrameLoop.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr float AtMark = 2;
constexpr double Patience = 8; // seconds at a mark where nothing happens

// Something waits below each column of light. If nothing happens there, he walks away for a while and comes back.
class Travel final : public Habit
{
public:
	Travel(PhoneHands& hands, const IPlayerProvider& players, const IBeaconService& beacons)
		: _hands(hands), _players(players), _beacons(beacons), _walk(hands) {}

	bool IsTime() override
	{
		const IUnit* hero = _players.Player();
		if (!hero)
			return false;
		const Vector3 place = hero->Body().Position();
		const std::optional<Vector3> mark = ChooseMark(_beacons, place, _hands.Mood);
		if (!mark)
			return false;
		const double now = FrameLoop::Current().Time().Time();
		if (now > _detourEnd)
		{
			_goal = *mark;
			if (Distance(_goal, place) > AtMark)
				_arrival = now;
			else if (now > _arrival + Patience)
				WalkAway(now);
		}
		return Distance(_goal, place) > AtMark;
	}

	Flow<> Act() override { return _walk.Towards(*_players.Player(), _goal); }

private:
	void WalkAway(double now)
	{
		_hands.Mood.Boring.push_back(_goal);
		const float angle = _hands.Chance.NextFloat(0, 2 * Pi);
		_goal += Vector3{Cos(angle), 0, Sin(angle)} * 12;
		_detourEnd = now + 4;
	}

	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IBeaconService& _beacons;
	Walk _walk;
	Vector3 _goal;
	double _arrival = 0; // at the mark
	double _detourEnd = 0;
};

} // namespace

HABIT(Travel)

} // namespace rooftop
