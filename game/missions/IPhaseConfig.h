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

// The phases of a mission, of a stage, or of a phase that consists of others, in the order in which they are played.
using PhaseConfigs = List<Owned<IPhaseConfig>>;

// A new phase at the end: `AddPhase<DelayPhaseConfig>(phases).Duration = 1;`
template<class Config>
Config& AddPhase(PhaseConfigs& phases)
{
	return static_cast<Config&>(*phases.Add(Make<Config>()));
}

// Adds an authored phase as it is. To change it, add a `CopyOf` it instead.
template<class Config>
void AddPhase(PhaseConfigs& phases, const Owned<Config>& authored)
{
	phases.Add(Owned<IPhaseConfig>(authored.Share()));
}

} // namespace rooftop
