/*
 * Frames the phases of a stage between two that change the player's attributes, so that a derived
 * stage only fills the middle through AddPhasesInternal.
 */
#include "game/missions/stages/BaseStage.h"

#include "game/missions/phases/PlayerPhases.h"

namespace rooftop {

DESCRIBE_DERIVED(BaseStage, IStage)

void BaseStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddPhase<SetPlayerAttributesPhaseConfig>(phases).AttributesToAdd = GetAttributesToAddOnStartStage();
	AddPhasesInternal(mission, phases);
	AddPhase<SetPlayerAttributesPhaseConfig>(phases).AttributesToRemove = GetAttributesToRemoveOnFinishStage();
}

} // namespace rooftop
