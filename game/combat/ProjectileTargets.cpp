/*
 * Works out whether a projectile still has a target and where it is, asking the clock, the
 * followed object or the units afresh at each call.
 */
#include "game/combat/ProjectileTargets.h"

#include "engine/animation/HumanBone.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

IUnit* FindAlive(const std::vector<Ref<IUnit>>& units)
{
	const auto alive =
		std::ranges::find_if(units, [](const Ref<IUnit>& unit) { return unit && !IsDead(*unit); });
	return alive == units.end() ? nullptr : alive->Get();
}

bool DelayedPositionProjectileTarget::HasTarget() const
{
	// Only this answer waits for the time; Position() gives the place before that as well.
	return PositionProjectileTarget::HasTarget() && GameTime() >= _enableTime;
}

TransformProjectileTarget::TransformProjectileTarget(Ref<SceneObject> target, const Vector3& offset)
	: _target(std::move(target)), _offset(offset)
{
	Position(); // remembers the position, in case the thing is gone before somebody asks
}

Vector3 TransformProjectileTarget::Position() const
{
	// The offset is added as it is, so it doesn't turn with the object.
	if (_target)
		_last = _target->Position() + _offset;
	return _last;
}

bool UnitsListProjectileTarget::HasTarget() const { return FindAlive(_targets) != nullptr; }

Vector3 UnitsListProjectileTarget::Position() const
{
	// Searched anew on each call: when the first living unit dies, the shot goes over to the next
	// one in the list.
	const IUnit* target = FindAlive(_targets);
	const SceneObject* bone = target ? target->Skin().GetBone(_bone) : nullptr;
	return bone ? bone->Position() : Vector3::Zero;
}

} // namespace rooftop
