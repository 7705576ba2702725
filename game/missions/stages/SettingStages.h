#pragma once

#include "base/ids/EquipmentId.h"
#include "base/ids/SceneId.h"
#include "game/missions/stages/IStage.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/contents/TemporarySkillContent.h"

// What changes between the other stages of a mission, all of it at once.
namespace rooftop {

struct ActiveSkillModel;

// The player wears something until the end of the mission.
struct SetEquipmentStage : IStage
{
	List<EquipmentId> Equipment = Empty;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(SetEquipmentStage)
};

// Whether the mission's enemies who are there think.
struct SetEnemyAIEnableStage : IStage
{
	bool IsActive = false;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(SetEnemyAIEnableStage)
};

// Whether the passive skills of the mission's enemies work, and the large health bars of strong ones are seen.
struct SetMissionEnemyActiveStage : IStage
{
	bool IsActive = false;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(SetMissionEnemyActiveStage)
};

// Whether what stands there for the mission is seen.
struct SetMissionEnvironmentActiveStage : IStage
{
	bool IsActive = false;
	bool IncludeEnemies = false;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(SetMissionEnvironmentActiveStage)
};

// The player plays a hero who is lent to him. A `RemoveTemporaryCharacterStage` must follow.
struct AddTemporaryCharacterStage : IStage
{
	rooftop::TemporaryCharacterContent TemporaryCharacterContent;
	List<TemporarySkillContent> TemporarySkillContents = Empty;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(AddTemporaryCharacterStage)
};

struct RemoveTemporaryCharacterStage : IStage
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(RemoveTemporaryCharacterStage)
};

// The mission leads to another scene.
struct LoadSceneStage : IStage
{
	rooftop::SceneId SceneId;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(LoadSceneStage)
};

// The player uses a skill, even one that he doesn't have.
struct LaunchSkillStage : IStage
{
	std::shared_ptr<const ActiveSkillModel> Skill;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(LaunchSkillStage)
};

// The player is told, or told again, what the mission is about.
struct ShowMissionNarrativeStage : IStage
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(ShowMissionNarrativeStage)
};

} // namespace rooftop
