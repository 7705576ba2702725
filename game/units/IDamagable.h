#pragma once

#include <memory>

namespace rooftop {

struct DamageObject;

// Whatever can be hit: units, and things that break.
class IDamagable
{
public:
	virtual ~IDamagable() = default;

	// All who are hit by one blow get the same object, and may change it.
	virtual void TakeHit(const std::shared_ptr<DamageObject>& damage) = 0;
};

} // namespace rooftop
