/*
 * Lets the automatic player zip up to a roof when its next mark is above it. IsTime tests hero,
 * zip point, button and heights, and Act then presses the button that IsTime found. Act therefore
 * counts on a true answer from IsTime just before it.
 */
#include "app/player/ChooseMark.h"
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

namespace rooftop {

namespace {

// The next mark stands on a roof, and the game shows that a web gets up there.
class ZipUp final : public Habit
{
public:
	ZipUp(PhoneHands& hands, const IPlayerProvider& players, const IBeaconService& beacons, const IWebPositionProvider& webs)
		: _hands(hands), _players(players), _beacons(beacons), _webs(webs) {}

	bool IsTime() override
	{
		constexpr float Above = 3, Beside = 20;
		const IUnit* hero = _players.Player();
		// The order matters: the hero is tested before its state is read, and HasZipPoint comes
		// before CurrentZipPoint is asked below.
		if (!hero || !hero->State().IsOnGround() || !_webs.HasZipPoint() || !_hands.FindButton("SkillWebZip"))
			return false;
		const Vector3 place = hero->Body().Position(), edge = _webs.CurrentZipPoint().Point;
		const std::optional<Vector3> mark = ChooseMark(_beacons, place, _hands.Mood);
		// With the hero at height 10, mark and edge must both lie above 13, and exactly 13 is too
		// low. The edge must also be less than 20 from the mark, or the zip would lead to another
		// roof.
		return mark && mark->y > place.y + Above && edge.y > place.y + Above && Distance(edge, *mark) < Beside;
	}

	Flow<> Act() override
	{
		_hands.Rest();
		co_await _hands.Tap(*_hands.FindButton("SkillWebZip"));
		// The habit stays busy for 90 frames after the tap, so Act doesn't end while the zip has
		// only begun.
		co_await Frames(90);
	}

private:
	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IBeaconService& _beacons;
	const IWebPositionProvider& _webs;
};

} // namespace

HABIT(ZipUp)

} // namespace rooftop
