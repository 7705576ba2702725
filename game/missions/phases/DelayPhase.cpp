#include "game/missions/phases/DelayPhase.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/missions/phases/FunctionPhase.h"

namespace rooftop {

namespace {

class DelayPhase final : public FunctionPhase
{
public:
	explicit DelayPhase(const DelayPhaseConfig& config) : FunctionPhase(config), _config(config) {}

private:
	Flow<> Play() override { co_await Seconds(_config.Duration); }

	const DelayPhaseConfig& _config;
};

} // namespace

DESCRIBE_DERIVED(DelayPhaseConfig, IPhaseConfig, Duration)

std::shared_ptr<IPhase> DelayPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<DelayPhase>(*this);
}

} // namespace rooftop
