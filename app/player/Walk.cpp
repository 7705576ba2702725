#include "app/player/Walk.h"

#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/navigation/Navigation.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

Flow<> Walk::Towards(IUnit& hero, Vector3 goal)
{
	const Vector3 place = hero.Body().Position();
	const bool isBelow = goal.y > place.y + 2;
	const bool hovers = hero.State().FloatInAir() && !hero.State().Attributes().Has(UnitAttribute::GlidingInAir);
	if (PointerEvents* down = hovers && goal.y < place.y - 2 ? _hands.FindButton("SkillDash") : nullptr)
	{
		_hands.Run(goal - place);
		co_await _hands.Hold(*down, 0.5f); // sinks as long as it is held
		co_return;
	}
	const bool hangs = hero.State().Attributes().Has(UnitAttribute::WallHanging);
	if (hangs) // the stick would make him jump at once, but not high
		_hands.Rest();
	else
		_hands.Run(NextCorner(hero, goal) - place);
	const bool onlyJumps = hangs ? isBelow : CanOnlyJump(hero, goal);
	const bool isStuck = !hangs && IsStuck(place);
	if (isStuck && hero.State().PureStickDirection() == Vector2())
	{
		_hands.Rest(); // since a window has come between his thumb and the stick
		_stuck = 0;
	}
	else if (onlyJumps || isStuck)
	{
		const char* skill = onlyJumps || _hands.Chance.Next(0, 2) ? "SkillJump" : "SkillDash";
		co_await Leap(skill, isBelow);
	}
	co_await Frames(6);
}

// Some get up to a higher place only if they hold the button.
Flow<> Walk::Leap(const char* skill, bool isUp)
{
	PointerEvents* button = _hands.FindButton(skill);
	if (button && isUp)
	{
		_hands.Rest();
		const float seconds = _hands.Chance.NextFloat(0.5f, 1.5f);
		co_await _hands.Hold(*button, seconds);
	}
	else if (button)
		co_await _hands.Tap(*button);
}

// Nobody runs down a wall, and who perches on a car stays there.
bool Walk::CanOnlyJump(const IUnit& hero, const Vector3& goal)
{
	return hero.State().Attributes().Has(UnitAttribute::OnPillar)
		|| (hero.State().IsWallRunning() && goal.y < hero.Body().Position().y);
}

// From a wall the way would lead to the roof, and from a roof it ends at the edge: he jumps down.
Vector3 Walk::NextCorner(const IUnit& hero, const Vector3& goal)
{
	constexpr float AtCorner = 0.7f;
	const Vector3 place = hero.Body().Position();
	if (!hero.State().IsOnGround())
		return goal;
	Navigation::Current().FindPath(place, goal, AreaMask::Everything, _path);
	if (_path.Status != PathStatus::Complete)
		return goal;
	for (const Vector3& corner : _path.Corners)
		if (Vector3 way = corner - place; Vector3{way.x, 0, way.z}.Length() > AtCorner)
			return corner;
	return goal;
}

bool Walk::IsStuck(const Vector3& place)
{
	_stuck = Distance(place, _lastPlace) < 0.1f ? _stuck + 1 : 0;
	_lastPlace = place;
	return _stuck > 5;
}

} // namespace rooftop
