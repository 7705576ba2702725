/*
 * Fades the weights of a unit's look and limb targets and hands them to the animator on the same
 * object. Callers change the constraints, Update moves their weights a step each frame, and
 * OnAnimatorIk copies the results.
 */
#include "game/units/animator/UnitIK.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"

namespace rooftop {

DESCRIBE_DERIVED(UnitIK, Component)

void IkWeight::Set(float weight, float duration)
{
	_target = weight;
	// The speed is fixed by the distance at this moment: from 0.2 to 1 in 0.4 seconds makes 2 per
	// second.
	_speed = duration > 0 ? std::abs(weight - _value) / duration : 0;
	if (duration <= 0)
		_value = weight;
}

void IkWeight::Tick(float step) { _value = MoveTowards(_value, _target, _speed * step); }

void UnitIK::FreeAllPositions()
{
	for (IkPositionConstraint& limb : _positions)
		limb.Weight.Set(0);
}

void UnitIK::Update()
{
	const float step = FrameTime();
	_look.Weight.Tick(step);
	for (std::size_t i = 0; i < _positions.size(); ++i)
	{
		_positions[i].Weight.Tick(step);
		_rotations[i].Weight.Tick(step);
	}
}

// While it is off, what still fades keeps its last place.
void UnitIK::OnAnimatorIk(int)
{
	auto* animator = Object().Find<Animator>();
	if (!animator)
		return;
	animator->Look.Weight = 0;
	// Switching off drops the look at once, while the limbs keep their weights and fade on.
	animator->Look.HeadWeight = _isOn ? _look.Weight.Value() : 0;
	if (_isOn)
		animator->Look.Position = _look.Position;
	for (std::size_t i = 0; i < _positions.size(); ++i)
	{
		IkTarget& limb = animator->Ik(static_cast<IkGoal>(i));
		limb.PositionWeight = _positions[i].Weight.Value();
		limb.RotationWeight = _rotations[i].Weight.Value();
		if (_isOn && limb.PositionWeight > 0)
			limb.Position = _positions[i].Position;
		if (_isOn && limb.RotationWeight > 0)
			limb.Rotation = _rotations[i].Rotation;
	}
}

} // namespace rooftop
