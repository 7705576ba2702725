/*
 * Adds the phases that change settings around the player, the enemies and the surroundings. Each
 * stage is a thin step from authored fields to phase configs in the caller's list, and nothing
 * changes yet while they are added. Stages that don't depend on the mission leave that parameter
 * unnamed.
 */
#include "game/missions/stages/SettingStages.h"

#include "engine/assets/ContentRule.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/EnemyGroupPhases.h"
#include "game/missions/phases/EnvironmentPhases.h"
#include "game/missions/phases/EquipEquipmentPhase.h"
#include "game/missions/phases/PlayerLaunchSkillPhase.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/missions/phases/ShowMissionNarrativePhase.h"

namespace rooftop {

// `Skill` is required by a rule instead of a `Check`; none of these stages overrides `Check`, so
// they keep the empty one of `IStage`.
DESCRIBE_DERIVED(SetEquipmentStage, IStage, Equipment)
DESCRIBE_DERIVED(SetEnemyAIEnableStage, IStage, IsActive)
DESCRIBE_DERIVED(SetMissionEnemyActiveStage, IStage, IsActive)
DESCRIBE_DERIVED(SetMissionEnvironmentActiveStage, IStage, IsActive, IncludeEnemies)
DESCRIBE_DERIVED(AddTemporaryCharacterStage, IStage, TemporaryCharacterContent, TemporarySkillContents)
DESCRIBE_DERIVED(RemoveTemporaryCharacterStage, IStage)
DESCRIBE_DERIVED(LoadSceneStage, IStage, SceneId)
DESCRIBE_DERIVED(LaunchSkillStage, IStage, Skill)
RULE(LaunchSkillStage, Skill, Needed())
DESCRIBE_DERIVED(ShowMissionNarrativeStage, IStage)

void SetEquipmentStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddEquipment(Equipment, phases);
}

void SetEnemyAIEnableStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	// `IsActive` is false unless written, so a stage with no fields switches the thinking off.
	AddEnemyPhase<SetEnemyAIEnablePhaseConfig>(*mission, IsActive, phases);
}

void SetMissionEnemyActiveStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	// One flag drives both phases, so passive skills and health bars can't be switched apart with
	// this stage.
	AddEnemyPhase<SetEnemyPassiveSkillEnablePhaseConfig>(*mission, IsActive, phases);
	AddEnemyPhase<SetEliteUnitsHealthBarEnablePhaseConfig>(*mission, IsActive, phases);
}

void SetMissionEnvironmentActiveStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission,
	PhaseConfigs& phases) const
{
	// Enemies follow only with `IncludeEnemies`, and then take the same flag: if that is set and
	// `IsActive` is false, surroundings and enemies are both switched off.
	AddEnvironmentSwitch(*mission, IsActive, phases);
	if (IncludeEnemies)
		AddEnemyPhase<SetEnemyEnablePhaseConfig>(*mission, IsActive, phases);
}

void AddTemporaryCharacterStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	auto& lent = AddPhase<AddTemporaryCharacterPhaseConfig>(phases);
	lent.TemporaryCharacterContent = TemporaryCharacterContent;
	lent.TemporarySkillContents = TemporarySkillContents;
}

void RemoveTemporaryCharacterStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddPhase<RemoveTemporaryCharacterPhaseConfig>(phases);
}

void LoadSceneStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddPhase<LoadScenePhaseConfig>(phases).SceneId = SceneId;
}

void LaunchSkillStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddPhase<PlayerLaunchSkillPhaseConfig>(phases).Skill = Skill;
}

void ShowMissionNarrativeStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	// The phase gets the shared pointer itself and not a reference, since its config outlives this
	// call.
	AddPhase<ShowMissionNarrativePhaseConfig>(phases).MissionInfo = mission;
}

} // namespace rooftop
