/*
 * Hands authored talks over as phases. Three of the stages pass their config through `AddTalk`
 * together with the mission, and `DialogStage` adds its own without it. `Check` matters first: it
 * reports a config that was left out, while `AddPhases` counts on having one.
 */
#include "game/missions/stages/TalkStages.h"

#include "base/records/ContentReader.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(AcceptDialogStage, IStage, AcceptDialogPhaseConfig)
DESCRIBE_DERIVED(DialogStage, IStage, DialogWithEnemy)
DESCRIBE_DERIVED(InteractionStage, IStage, InteractionConfig)
DESCRIBE_DERIVED(InteractUnitStage, IStage, InteractUnitPhase)

void AcceptDialogStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddTalk(*AcceptDialogPhaseConfig, *mission, phases);
}

void AcceptDialogStage::Check(ContentReader& reader) const
{
	// `AddPhases` dereferences this config, so a stage without one has to be reported here.
	if (!AcceptDialogPhaseConfig)
		reader.AddError(AcceptDialogPhaseConfig, "Who comes to talk?");
}

void DialogStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	// The mission isn't needed: the config goes in as the author wrote it.
	AddPhase(phases, DialogWithEnemy);
}

void DialogStage::Check(ContentReader& reader) const
{
	if (!DialogWithEnemy)
		reader.AddError(DialogWithEnemy, "Which enemy talks?");
}

void InteractionStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddTalk(*InteractionConfig, *mission, phases);
}

void InteractionStage::Check(ContentReader& reader) const
{
	if (!InteractionConfig)
		reader.AddError(InteractionConfig, "What appears?");
}

void InteractUnitStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddTalk(*InteractUnitPhase, *mission, phases);
}

void InteractUnitStage::Check(ContentReader& reader) const
{
	if (!InteractUnitPhase)
		reader.AddError(InteractUnitPhase, "What waits there?");
}

} // namespace rooftop
