#pragma once

#include "base/events/Event.h"

namespace rooftop {

// A unit whose health is gone is `Dying`; this decides when it is `Dead`.
class IDeathHandler
{
public:
	virtual ~IDeathHandler() = default;

	// Told before anything else happens.
	virtual const Event<>& OnDead() const = 0;
	virtual const Event<>& OnRevive() const = 0;

	// The unit dies at once, or when the skill that killed it has ended. A reaction that takes care of the death ends first.
	virtual void RequestDeath(bool waitForSkillComplete) = 0;
	virtual void StopDeathRequest() = 0;

	// The unit dies now, if it is dying.
	virtual void Death() = 0;
	virtual void Revive() = 0;
};

} // namespace rooftop
