#pragma once

#include "base/events/Event.h"

namespace rooftop {

// A unit whose health is gone is `Dying`; this decides when it is `Dead`.
class IDeathHandler
{
public:
	virtual ~IDeathHandler() = default;

	// Before anything else happens.
	virtual const Event<>& OnDead() const = 0;
	virtual const Event<>& OnRevive() const = 0;

	// At once, or when the skill that killed it has ended; in any case after a reaction that takes its death over.
	virtual void RequestDeath(bool waitForSkillComplete) = 0;
	virtual void StopDeathRequest() = 0;

	// Now, if it is dying.
	virtual void Death() = 0;
	virtual void Revive() = 0;
};

} // namespace rooftop
