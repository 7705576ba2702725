#include "game/missions/phases/EmptyPhase.h"

#include "base/container/Container.h"
#include "game/missions/phases/FunctionPhase.h"

namespace rooftop {

namespace {

class EmptyPhase final : public FunctionPhase
{
public:
	explicit EmptyPhase(const EmptyPhaseConfig& config) : FunctionPhase(config) {}

private:
	Flow<> Play() override { co_return; }
};

} // namespace

DESCRIBE_DERIVED(EmptyPhaseConfig, IPhaseConfig)

std::shared_ptr<IPhase> EmptyPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<EmptyPhase>(*this);
}

} // namespace rooftop
