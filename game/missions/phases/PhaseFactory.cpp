/*
 * Lets a config create its own phase, then joins the two through KeepModel, because phases hold
 * references to their configs.
 */
#include "game/missions/phases/PhaseFactory.h"

#include "base/AssertUtils.h"
#include "game/core/KeepModel.h"
#include "game/missions/IPhase.h"
#include "game/missions/IPhaseConfig.h"

namespace rooftop {

std::shared_ptr<IPhase> PhaseFactory::Build(std::shared_ptr<const IPhaseConfig> config)
{
	AssertUtils::NotNull(config, "config");
	std::shared_ptr<IPhase> phase = config->CreatePhase(_services);
	return KeepModel(std::move(config), std::move(phase));
}

} // namespace rooftop
