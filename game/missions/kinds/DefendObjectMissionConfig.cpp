/*
 * Leaves the mission to its Defence base: AddDefence supplies all the phases, and only the fields
 * are described here.
 */
#include "game/missions/kinds/DefendObjectMissionConfig.h"

#include "game/enemies/BrainConfig.h"

namespace rooftop {

DESCRIBE_DERIVED(DefendObjectMissionConfig, MissionConfig, UnitToDefend, Waves, BotsBrainConfig)

void DefendObjectMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddDefence(*mission, phases);
}

} // namespace rooftop
