/*
 * Covers long straight stretches on the web. IsTime chooses a mark and keeps the next corner of
 * the way to it; Act turns the camera while that corner is out of sight, and otherwise holds the
 * swing button and steers there.
 */
#include "app/player/ChooseMark.h"
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "app/player/Walk.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

namespace rooftop {

namespace {

// It is far to the next mark, and the street leads straight on: he takes his webs, and walks the rest.
class SwingAlong final : public Habit
{
public:
	SwingAlong(PhoneHands& hands, const IPlayerProvider& players, const IBeaconService& beacons)
		: _hands(hands), _players(players), _beacons(beacons), _walk(hands) {}

	bool IsTime() override
	{
		constexpr float Far = 30;
		const IUnit* hero = _players.Player();
		if (!hero || !hero->State().IsOnGround() || !_hands.FindButton("SkillWebSwing"))
			return false;
		const Vector3 place = hero->Body().Position();
		const std::optional<Vector3> mark = ChooseMark(_beacons, place, _hands.Mood);
		if (!mark || Distance(*mark, place) < Far)
			return false;
		_corner = _walk.NextCorner(*hero, *mark);
		// The mark may be 100 metres away and the corner only 10: then there is no room to swing.
		return Distance(_corner, place) > Far;
	}

	Flow<> Act() override
	{
		_hands.Rest();
		return _hands.Sees(_corner) ? Swing() : _hands.TurnCamera();
	}

private:
	Flow<> Swing()
	{
		constexpr float Near = 12; // he flies on when he lets go
		constexpr int Patience = 80;
		_hands.Press(*_hands.FindButton("SkillWebSwing"));
		// At most 80 steps of 6 frames, which is 480 frames. The player is asked for anew at each
		// step, as he can go away during the waits.
		for (int step = 0; step < Patience && _players.Player(); ++step)
		{
			const Vector3 way = _corner - _players.Player()->Body().Position();
			// Height is left out: a corner 5 metres ahead and 20 below counts as near.
			if (!_hands.Sees(_corner) || Vector3{way.x, 0, way.z}.Length() < Near)
				break;
			_hands.Run(way);
			co_await Frames(6);
		}
		_hands.Lift();
		co_await Frames(2);
		if (PointerEvents* zip = _hands.Chance.Next(0, 3) == 0 ? _hands.FindButton("SkillWebZip") : nullptr)
			co_await _hands.Tap(*zip); // to have a look from above
		co_await Frames(60);
	}

	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IBeaconService& _beacons;
	Walk _walk;
	Vector3 _corner;
};

} // namespace

HABIT(SwingAlong)

} // namespace rooftop
