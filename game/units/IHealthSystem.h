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

	// 1 is the limit. More may be set.
	virtual float Normalize() const = 0;
	virtual void SetNormalize(float share) = 0;

	virtual void Init(int maxHp) = 0;             // full health, too
	virtual int Subtract(int damage) = 0;         // answers what was really lost; a cry may be heard
	virtual void Receive(float amount) = 0;       // whole points
	virtual void Receive(float amount, RestoreHealthMethod method) = 0; // shows how
	virtual void Restore() = 0;
};

} // namespace rooftop
