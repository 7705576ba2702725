/*
 * Makes a phase out of a plain function that announces the mission's info with a signal.
 */
#include "game/missions/phases/ShowMissionNarrativePhase.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/signals/MissionMessageSignals.h"

namespace rooftop {

namespace {

void ShowMissionNarrativePhase(const ShowMissionNarrativePhaseConfig& config, SignalBus& signals)
{
	// The check comes first, so a missing info shows up here and not at whoever hears the signal.
	AssertUtils::NotNull(config.MissionInfo, "MissionInfo");
	signals.Tell(ShowMissionNarrativeSignal{config.MissionInfo});
}

} // namespace

DESCRIBE_INTERFACE(ShowMissionNarrativePhaseConfig)

std::shared_ptr<IPhase> ShowMissionNarrativePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<ShowMissionNarrativePhase>>(*this);
}

} // namespace rooftop
