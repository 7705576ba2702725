/*
 * Wraps a function without a body in `ActPhase`, so doing nothing passes through the same phase
 * steps as other functions.
 */
#include "game/missions/phases/EmptyPhase.h"

#include "base/container/Container.h"
#include "game/missions/phases/FunctionPhase.h"

namespace rooftop {

namespace {

void EmptyPhase(const EmptyPhaseConfig&) {}

} // namespace

DESCRIBE_DERIVED(EmptyPhaseConfig, IPhaseConfig)

std::shared_ptr<IPhase> EmptyPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<EmptyPhase>>(*this);
}

} // namespace rooftop
