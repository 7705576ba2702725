#include "game/missions/phases/ShowMissionNarrativePhase.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/signals/MissionMessageSignals.h"

namespace rooftop {

namespace {

class ShowMissionNarrativePhase final : public FunctionPhase
{
public:
	ShowMissionNarrativePhase(const ShowMissionNarrativePhaseConfig& config, SignalBus& signals)
		: FunctionPhase(config), _config(config), _signals(signals) {}

private:
	Flow<> Play() override
	{
		AssertUtils::NotNull(_config.MissionInfo, "MissionInfo");
		_signals.Tell(ShowMissionNarrativeSignal{_config.MissionInfo});
		co_return;
	}

	const ShowMissionNarrativePhaseConfig& _config;
	SignalBus& _signals;
};

} // namespace

DESCRIBE_INTERFACE(ShowMissionNarrativePhaseConfig)

std::shared_ptr<IPhase> ShowMissionNarrativePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ShowMissionNarrativePhase>(*this);
}

} // namespace rooftop
