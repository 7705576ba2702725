#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class IPhase;

// One phase as a mission's author wrote it, or as the mission itself made it. There is one class for each kind.
class IPhaseConfig : public Polymorphic
{
public:
	// A new phase of this kind, which lives no longer than this:
	//
	//     return services.Create<DelayPhase>(*this);
	virtual std::shared_ptr<IPhase> CreatePhase(Container& services) const = 0;

	DESCRIBED(IPhaseConfig)
};

} // namespace rooftop
