#pragma once

namespace rooftop {

struct Vector3;

// The wings of a hero who glides, a component beside his animator.
class IWingsSuit
{
public:
	virtual ~IWingsSuit() = default;

	virtual void SetTilt(const Vector3& forward) = 0;

	// How strongly the trails of air show behind each wing; 1 is much.
	virtual float LeftTrailPower() const = 0;
	virtual void SetLeftTrailPower(float power) = 0;
	virtual float RightTrailPower() const = 0;
	virtual void SetRightTrailPower(float power) = 0;
};

} // namespace rooftop
