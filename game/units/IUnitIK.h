#pragma once

#include "base/maths/Quaternion.h"

namespace rooftop {

enum class IkGoal;

// How much a target counts against the animation, from 0 to 1. The weight may change bit by bit.
class IkWeight
{
public:
	float Value() const { return _value; }

	// Reaches the weight within so many seconds, and replaces a change that is under way.
	void Set(float weight, float duration = 0);
	void Tick(float step);

private:
	float _value = 0;
	float _target = 0;
	float _speed = 0; // change in a second
};

struct IkPositionConstraint
{
	IkWeight Weight;
	Vector3 Position;
};

struct IkRotationConstraint
{
	IkWeight Weight;
	Quaternion Rotation;
};

// Where a unit's hands and feet hold on, and where it looks, whatever its animation does.
class IUnitIK
{
public:
	virtual ~IUnitIK() = default;

	virtual bool Enable() const = 0;
	virtual void SetEnable(bool isEnabled) = 0;

	virtual IkPositionConstraint& LookDirection() = 0;
	virtual IkPositionConstraint& GetPosition(IkGoal goal) = 0;
	virtual IkRotationConstraint& GetRotation(IkGoal goal) = 0;

	virtual void FreeAllPositions() = 0; // at once
};

} // namespace rooftop
