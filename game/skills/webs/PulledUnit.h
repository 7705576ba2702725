#pragma once

#include "base/maths/Curve.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class IUnit;

// Somebody whom a web pulls to another unit, even after the skill that pulls has ended. He is free when he has arrived, or
// when the pull is stopped.
class PulledUnit
{
public:
	// Pulls until the two stand `gap` metres apart. The curve tells how much of the way is done. A wall holds the
	// target back, but the pull goes on until its time is over.
	void Pull(const IUnit& puller, IUnit& target, float duration, float gap = 0.6f, const Curve& curve = Curve::Steady());
	void Stop() { _flows.Stop(); }

	bool IsUnderWay() const { return _way.IsPending(); }

private:
	Flows _flows;
	Task<> _way;
};

} // namespace rooftop
