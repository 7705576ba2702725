#include "game/missions/phases/DelayPhase.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/missions/phases/AbstractPhase.h"

namespace rooftop {

namespace {

// Whoever leaves it early hasn't won it, or it would win each group in which it is the slowest.
class DelayPhase final : public AbstractPhase
{
public:
	explicit DelayPhase(const DelayPhaseConfig& config) : AbstractPhase(config), _config(config) {}

	float ImpactToProgress() const override { return 0; }

private:
	bool TrackDetails() const override { return false; }
	void OnEnter() override { Run(Wait()); }

	Flow<> Wait()
	{
		co_await Seconds(_config.Duration);
		CompletePhase(true);
	}

	const DelayPhaseConfig& _config;
};

} // namespace

DESCRIBE_DERIVED(DelayPhaseConfig, IPhaseConfig, Duration)

std::shared_ptr<IPhase> DelayPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<DelayPhase>(*this);
}

} // namespace rooftop
