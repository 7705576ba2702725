/*
 * Works out where a web throw goes: which enemy it is aimed at, where the thing lands, and through
 * what angle it has to turn before it is let go.
 */
#include "game/skills/throws/WebThrowGeometry.h"

#include "game/combat/Targets.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/throws/WebThrowSkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/UnitGeometry.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

IUnit* FindTargetToHit(const IUnit& hero, const WebThrowSkillModel& model, const IUnit* thrown)
{
	IUnit* nearest = nullptr;
	for (const Ref<IUnit>& enemy : GetAliveTargets(hero))
		if (const float distance = DistanceBetweenColliders(hero, *enemy);
			enemy.Get() != thrown && Vector2Utility::IsBetween(model.ValidTargetDistance, distance)
			&& (!nearest || distance < DistanceBetweenColliders(hero, *nearest)))
			nearest = enemy.Get();
	return nearest;
}

Vector3 CalculateLandPoint(
	const IUnit& hero, const WebThrowSkillModel& model, const IUnit* thrown, const Vector3& initialDirection)
{
	const Vector3 origin = hero.Body().Position();
	const IUnit* target = FindTargetToHit(hero, model, thrown);
	if (!target)
		return origin + initialDirection * model.ThrowDistance;
	const Vector3 way = target->Body().Position() - origin;
	// A target that is too near is overshot: at 2.5 m, with a MinimalThrowDistance of 4, the point
	// lies 4 m away in the same direction.
	return way.Length() >= model.MinimalThrowDistance ? origin + way : origin + way.Normalized() * model.MinimalThrowDistance;
}

float GetCorrectAngle(const Vector3& rotated, const Vector3& centre, const Vector3& finalPosition)
{
	const Vector3 from = Vector2Utility::SetYAxis(rotated - centre, 0), to = Vector2Utility::SetYAxis(centre - finalPosition, 0);
	const float angle = SignedAngle(from, to, Vector3::Up);
	// Keeps the result above 0 and at most 360, so the turn goes the same way round each time: -90
	// becomes 270, and 0 becomes a full turn.
	return angle > 0 ? angle : angle + 360;
}

} // namespace rooftop
