/*
 * The hero turns to the way out, plays the first animation and leaps with a velocity that is set
 * anew in each frame. The derived skills decide two things: whether he is in such a place, which
 * makes the skill available, and which way leads out. If they find no spawn point or locker, he
 * leaps where he already looks.
 */
#include "game/skills/traversal/LeavingSkills.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/city/IDistrictAreas.h"
#include "game/missions/IPlayerSpawnPoint.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitLayers.h"

#include <algorithm>
#include <array>

namespace rooftop {

DESCRIBE_DERIVED(LeavingSkillModel, ActiveSkillModel, JumpBeginAnimation, JumpFlyAnimation, JumpVerticalVelocity,
	JumpForwardVelocity, IncreaseVelocityDuration)
DESCRIBE_DERIVED(LeaveWaterSkillModel, LeavingSkillModel)
MAKES(LeaveWaterSkillModel, LeaveWaterSkill)
DESCRIBE_DERIVED(LeaveFromDistrictLockerSkillModel, LeavingSkillModel)
MAKES(LeaveFromDistrictLockerSkillModel, LeaveFromDistrictLockerSkill)

Flow<> LeavingSkill::SkillSequence()
{
	Unit().Body().SetForward(FindWayOut());
	co_await NextFrame();
	co_await StartTrigger(_model.JumpBeginAnimation);
	// SetTrigger starts the flight animation and gives its length: 0.6 s against a growth of 1 s
	// makes a leap of 1 s.
	co_await Leap(std::max(_model.IncreaseVelocityDuration, Unit().Animator().SetTrigger(_model.JumpFlyAnimation)));
}

// Without gravity until the leap has ended.
Flow<> LeavingSkill::Leap(float duration)
{
	IUnitBody& body = Unit().Body();
	const Clock& clock = FrameLoop::Current().Time();
	const Vector3 start = body.Velocity();
	const Vector3 leap =
		body.Transform().Up() * _model.JumpVerticalVelocity + body.Forward() * _model.JumpForwardVelocity;
	for (float time = 0; time <= duration;)
	{
		co_await NextUpdate();
		time += clock.DeltaTime() * clock.TimeScale();
		// Halfway through the growth the velocity is halfway between start and leap. Zero growth
		// takes the full speed at once and avoids a division by zero.
		const float growth = _model.IncreaseVelocityDuration;
		body.SetVelocity(growth > 0 ? Lerp(start, leap, time / growth) : leap);
		body.ApplyVelocity(clock.DeltaTime());
	}
}

bool LeaveWaterSkill::IsThere() const
{
	static const ObjectTag water(TagName::Water);
	const IUnitBody& body = Unit().Body();
	std::array<Collider*, 8> buffer;
	// Only the area layer is searched, in a sphere around the body's middle, and the buffer has
	// room for eight hits.
	const auto areas = Physics::Current().FindIn(
		buffer, Volume::Sphere(body.ColliderCenter(), body.Radius()), {Layers::Current().Mask({LayerName::Area})});
	return std::ranges::any_of(areas, [](const Collider* area) { return area->Object().Tag() == water; });
}

Vector3 LeaveWaterSkill::FindWayOut() const
{
	const Vector3 here = Unit().Body().Position();
	const auto* places = Scenes::Current().Find<IPlayerSpawnPoint>();
	const SceneObject* nearest = places ? places->FindNearest(here) : nullptr;
	return nearest ? nearest->Position() - here : Unit().Body().Forward();
}

bool LeaveFromDistrictLockerSkill::IsThere() const { return _lockers.IsInsideAnyLocker(Unit().Body().Position()); }

Vector3 LeaveFromDistrictLockerSkill::FindWayOut() const
{
	const Vector3 here = Unit().Body().Position();
	const IDistrictLocker* locker = _lockers.FindNearest(here);
	// From a centre at x = 10, a hero at x = 14 gets +4, which leads away from it.
	return locker ? here - locker->Center() : Unit().Body().Forward();
}

} // namespace rooftop
