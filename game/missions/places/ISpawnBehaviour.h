#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

class IUnit;

// What is special about units that are placed somewhere. It happens to each when he comes alive.
struct ISpawnBehaviour : Polymorphic
{
	virtual void Apply(IUnit& unit) const = 0;

	DESCRIBED(ISpawnBehaviour)
};

struct SetAttributeSpawnBehaviour : ISpawnBehaviour
{
	rooftop::UnitAttribute UnitAttribute;

	void Apply(IUnit& unit) const override;

	DESCRIBED(SetAttributeSpawnBehaviour)
};

// He plays a scene of his own, such as a talk or a smoke.
struct SetIdleAnimationSpawnBehaviour : ISpawnBehaviour
{
	Vector2 Delay; // seconds: at least x, at most y
	rooftop::AnimatorTriggerInfo AnimatorTriggerInfo;

	void Apply(IUnit& unit) const override;

	DESCRIBED(SetIdleAnimationSpawnBehaviour)
};

} // namespace rooftop
