#pragma once

namespace rooftop {

class IUnit;

// The flames that carry a floating hero, a component beside his animator. Powers go from 0 to 1.
class IRepulsorsSystem
{
public:
	virtual ~IRepulsorsSystem() = default;

	virtual float Power() const = 0; // of all of them
	virtual void SetPower(float power) = 0;
	virtual float RightHand() const = 0;
	virtual void SetRightHand(float power) = 0;
	virtual float LeftHand() const = 0;
	virtual void SetLeftHand(float power) = 0;
	virtual float RightFoot() const = 0;
	virtual void SetRightFoot(float power) = 0;
	virtual float LeftFoot() const = 0;
	virtual void SetLeftFoot(float power) = 0;

	virtual void SetUnit(IUnit& unit) = 0; // the flames burn while this unit floats
};

} // namespace rooftop
