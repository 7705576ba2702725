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
class MarkMissionPhase final : public FunctionPhase
{
public:
	MarkMissionPhase(const MarkMissionPhaseConfig& config, SignalBus& signals, IBeaconService& beacons)
		: FunctionPhase(config), _mission(*config.MissionInfo), _signals(signals), _beacons(beacons) {}

private:
	Flow<> Play() override
	{
		_signals.Tell(ShowMissionIndicatorSignal(_mission));
		_beacons.TurnOn(_mission);
		co_return;
	}

	const IMissionInfo& _mission;
	SignalBus& _signals;
	IBeaconService& _beacons;
};

} // namespace

DESCRIBE_INTERFACE(MarkMissionPhaseConfig)

std::shared_ptr<IPhase> MarkMissionPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<MarkMissionPhase>(*this);
}

} // namespace rooftop
