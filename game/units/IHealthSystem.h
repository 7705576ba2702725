#pragma once

#include "base/events/Property.h"

namespace rooftop {

enum class RestoreHealthMethod;

// The health of a unit, which is kept in its state.
class IHealthSystem
{
public:
	virtual ~IHealthSystem() = default;

	virtual int CurrentHp() const = 0;
	virtual int MaxHp() const = 0;
	virtual const Property<int>& ReactiveHealth() const = 0;

	// The health as a share of the full health. More than 1 may be set.
	virtual float Normalize() const = 0;
	virtual void SetNormalize(float share) = 0;

	virtual void Init(int maxHp) = 0;             // also fills the health up
	virtual int Subtract(int damage) = 0;         // returns how much was really lost; the unit may cry out
	virtual void Receive(float amount) = 0;       // only whole points count
	virtual void Receive(float amount, RestoreHealthMethod method) = 0; // also shows an effect for this method
	virtual void Restore() = 0;
};

} // namespace rooftop
