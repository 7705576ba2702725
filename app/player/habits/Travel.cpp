#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "app/player/Walk.h"
#include "base/maths/Maths.h"
#include "engine/frame/FrameLoop.h"
#include "game/camera/IBeaconService.h"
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
		const std::vector<Vector3> marks = _beacons.Places();
		const IUnit* hero = _players.Player();
		if (!hero || marks.empty())
			return false;
		const Vector3 place = hero->Body().Position();
		_goal = *std::ranges::min_element(marks, {}, [&](const Vector3& mark) { return Distance(mark, place); });
		const double now = FrameLoop::Current().Time().Time();
		if (Distance(_goal, place) > AtMark)
			_arrival = now > _leaveUntil ? now : _arrival;
		else if (now > _arrival + Patience)
		{
			const float angle = _hands.Chance.NextFloat(0, 6.28f);
			_detour = _goal + Vector3{Cos(angle), 0, Sin(angle)} * 12;
			_leaveUntil = now + 4;
			_arrival = now;
		}
		if (now < _leaveUntil)
			_goal = _detour;
		return Distance(_goal, place) > AtMark;
	}

	Flow<> Act() override { return _walk.Towards(*_players.Player(), _goal); }

private:
	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IBeaconService& _beacons;
	Walk _walk;
	Vector3 _goal;
	Vector3 _detour;
	double _arrival = 0;
	double _leaveUntil = 0;
};

} // namespace

HABIT(Travel)

} // namespace rooftop
