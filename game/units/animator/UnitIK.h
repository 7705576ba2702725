#pragma once

#include "engine/animation/InverseKinematics.h"
#include "engine/scene/Component.h"
#include "game/units/IUnitIK.h"

#include <array>

namespace rooftop {

// Stands on a skin's object beside its `Animator`, once somebody has asked for it.
class UnitIK final : public Component, public IUnitIK, public IIkPass
{
public:
	bool Enable() const override { return _isOn; }
	void SetEnable(bool isEnabled) override { _isOn = isEnabled; }
	IkPositionConstraint& LookDirection() override { return _look; }
	IkPositionConstraint& GetPosition(IkGoal goal) override { return _positions[static_cast<std::size_t>(goal)]; }
	IkRotationConstraint& GetRotation(IkGoal goal) override { return _rotations[static_cast<std::size_t>(goal)]; }
	void FreeAllPositions() override;

	void Update() override;
	void OnAnimatorIk(int layer) override;

	DESCRIBED(UnitIK)

private:
	bool _isOn = false;
	IkPositionConstraint _look;
	std::array<IkPositionConstraint, 4> _positions; // by their goals
	std::array<IkRotationConstraint, 4> _rotations;
};

} // namespace rooftop
