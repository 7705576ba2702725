/*
 * Builds a boss fight in which the wave and the boss's talk run side by side, followed by an
 * optional closing talk.
 */
#include "game/missions/kinds/DialogAndBossFightMissionConfig.h"

#include "base/records/ContentReader.h"
#include "base/records/Copy.h"
#include "game/missions/phases/ParallelPhasesPhase.h"
#include "game/missions/phases/SequenceOfPhasesPhase.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(DialogAndBossFightMissionConfig, MissionConfig, CarMovementBlockAreaRadius, DialogWithEnemy, Fight,
	DelayAfterFight, FinishMissionDialog)

void DialogAndBossFightMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	BlockRoad(*mission, phases);
	PhaseConfigs& together = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
	PhaseConfigs& fight = AddPhase<SequenceOfPhasesPhaseConfig>(together).Phases;
	// TakePlaceIn works on a copy, so the configured wave stays unchanged for another use.
	const auto wave = CopyOf(*Fight);
	wave->TakePlaceIn(*mission);
	AddPhase(fight, wave);
	// Put into the inner sequence, so the delay follows the wave and doesn't hold up the dialog.
	if (DelayAfterFight)
		AddPhase(fight, DelayAfterFight);
	if (DialogWithEnemy)
		AddPhase(together, DialogWithEnemy);
	if (FinishMissionDialog)
		AddTalk(*FinishMissionDialog, *mission, phases);
}

void DialogAndBossFightMissionConfig::Check(ContentReader& reader) const
{
	// Only the fight is required, as AddPhases dereferences it untested; the other parts may be
	// null.
	if (!Fight)
		reader.AddError(Fight, "Whom does the player fight?");
}

} // namespace rooftop
