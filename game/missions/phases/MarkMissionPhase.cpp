/*
 * Shows the mission's indicator by a signal and turns on its beacon, both for the same mission
 * info. ActPhase wraps the function, so the phase is over at once and has nothing to undo when it
 * is cleared.
 */
#include "game/missions/phases/MarkMissionPhase.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "game/camera/IBeaconService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/signals/IndicatorSignals.h"

namespace rooftop {

namespace {

// Whoever has placed the mission takes the mark away with it.
void MarkMissionPhase(const MarkMissionPhaseConfig& config, SignalBus& signals, IBeaconService& beacons)
{
	// MissionInfo is dereferenced without a test, so it has to be set before the phase plays.
	signals.Tell(ShowMissionIndicatorSignal(*config.MissionInfo));
	beacons.TurnOn(*config.MissionInfo);
}

} // namespace

DESCRIBE_INTERFACE(MarkMissionPhaseConfig)

std::shared_ptr<IPhase> MarkMissionPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<MarkMissionPhase>>(*this);
}

} // namespace rooftop
