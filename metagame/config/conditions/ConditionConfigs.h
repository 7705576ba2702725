#pragma once

#include "base/ids/ArenaId.h"
#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/DistrictId.h"
#include "base/ids/EventMissionId.h"
#include "base/ids/FeatureId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"
#include "base/ids/TutorialEventId.h"
#include "metagame/config/conditions/IConditionConfig.h"

namespace rooftop {

struct IUniqueContent;

// Conditions made of others, which are asked in their order until the answer is certain.

// Holds if all of them do, also for an empty list.
struct AndConditionConfig final : IConditionConfig
{
	List<Owned<IConditionConfig>> ConditionConfigs;

	DESCRIBED(AndConditionConfig)
};

// Holds if at least one of them does, so not for an empty list.
struct OrConditionConfig final : IConditionConfig
{
	List<Owned<IConditionConfig>> ConditionConfigs;

	DESCRIBED(OrConditionConfig)
};

// Never holds.
struct FalseConditionConfig final : IConditionConfig
{
	DESCRIBED(FalseConditionConfig)
};

// The campaign and other missions.

struct CampaignLevelEqualsConditionConfig final : IConditionConfig
{
	int Level = 0;
	bool CountSideMissions = false; // side missions count as levels too

	DESCRIBED(CampaignLevelEqualsConditionConfig)
};

struct CampaignLevelGreaterConditionConfig final : IConditionConfig
{
	int RequiredCampaignLevel = 0;
	bool CountSideMissions = false;

	DESCRIBED(CampaignLevelGreaterConditionConfig)
};

// The player is in this arena and has completed so many missions there.
struct ArenaLevelEqualsConditionConfig final : IConditionConfig
{
	rooftop::ArenaId ArenaId;
	int Level = 0;

	DESCRIBED(ArenaLevelEqualsConditionConfig)
};

// The event has no more missions.
struct IsEventMissionChainCompletedConditionConfig final : IConditionConfig
{
	EventMissionId MissionId;

	DESCRIBED(IsEventMissionChainCompletedConditionConfig)
};

// Progress and possessions.

struct BattlePassLevelGreaterConditionConfig final : IConditionConfig
{
	int Level = 0;
	bool ReturnTrueIfNotObtained = false; // asks the opposite

	DESCRIBED(BattlePassLevelGreaterConditionConfig)
};

struct BattlePassIsAnyRewardCollectedConditionConfig final : IConditionConfig
{
	bool IsAnyRewardCollected = false; // the wanted answer

	DESCRIBED(BattlePassIsAnyRewardCollectedConditionConfig)
};

struct DistrictProgressionIsUnlockedConditionConfig final : IConditionConfig
{
	rooftop::DistrictId DistrictId;

	DESCRIBED(DistrictProgressionIsUnlockedConditionConfig)
};

struct DistrictProgressionLevelGreaterConditionConfig final : IConditionConfig
{
	rooftop::DistrictId DistrictId;
	int Level = 0;

	DESCRIBED(DistrictProgressionLevelGreaterConditionConfig)
};

struct DistrictProgressionIsAnyRewardCollectedConditionConfig final : IConditionConfig
{
	rooftop::DistrictId DistrictId;
	bool IsAnyRewardCollected = false; // the wanted answer

	DESCRIBED(DistrictProgressionIsAnyRewardCollectedConditionConfig)
};

struct HasUniqueContentObtainedConditionConfig final : IConditionConfig
{
	Owned<IUniqueContent> Content;
	bool ReturnTrueIfNotObtained = false; // asks the opposite

	DESCRIBED(HasUniqueContentObtainedConditionConfig)
};

// Heroes and skins.

struct HasCharacterConditionConfig final : IConditionConfig
{
	rooftop::CharacterId CharacterId;

	DESCRIBED(HasCharacterConditionConfig)
};

// The player has at least so many heroes.
struct CharactersObtainedCountConditionConfig final : IConditionConfig
{
	int Count = 0;

	DESCRIBED(CharactersObtainedCountConditionConfig)
};

// One of these heroes is being played.
struct CharacterSquadSelectedConditionConfig final : IConditionConfig
{
	List<CharacterId> CharacterIds;

	DESCRIBED(CharacterSquadSelectedConditionConfig)
};

// The player has more skins than heroes.
struct HasNonDefaultSkinConditionConfig final : IConditionConfig
{
	DESCRIBED(HasNonDefaultSkinConditionConfig)
};

// The hero that is being played wears this skin.
struct CharacterSkinSelectedConditionConfig final : IConditionConfig
{
	rooftop::CharacterSkinId CharacterSkinId;

	DESCRIBED(CharacterSkinSelectedConditionConfig)
};

struct CharacterSkinIsUnlockedOrObtainedConditionConfig final : IConditionConfig
{
	CharacterSkinId SkinId;

	DESCRIBED(CharacterSkinIsUnlockedOrObtainedConditionConfig)
};

// The hero is in the squad and has reached the goal of a skin that costs nothing.
struct CanObtainCharacterSkinGoalConditionConfig final : IConditionConfig
{
	rooftop::CharacterId CharacterId;

	DESCRIBED(CanObtainCharacterSkinGoalConditionConfig)
};

// Skills and gadgets.

struct HasSkillConditionConfig final : IConditionConfig
{
	rooftop::SkillId SkillId;

	DESCRIBED(HasSkillConditionConfig)
};

// The player can pay for the skill's next level, and its hero is in the squad.
struct CanLevelUpSkillConditionConfig final : IConditionConfig
{
	rooftop::SkillId SkillId;

	DESCRIBED(CanLevelUpSkillConditionConfig)
};

// The player has the gadget, and its hero is in the squad.
struct CanGadgetEquipConditionConfig final : IConditionConfig
{
	rooftop::GadgetId GadgetId;

	DESCRIBED(CanGadgetEquipConditionConfig)
};

struct IsGadgetEquippedConditionConfig final : IConditionConfig
{
	rooftop::GadgetId GadgetId;

	DESCRIBED(IsGadgetEquippedConditionConfig)
};

// What is open or selected on the screens.

struct CharacterSelectedConditionConfig final : IConditionConfig
{
	rooftop::CharacterId CharacterId;

	DESCRIBED(CharacterSelectedConditionConfig)
};

struct CharacterSlotIndexSelectedConditionConfig final : IConditionConfig
{
	int SlotIndex = 0;          // among the heroes that the player has
	bool IsNonSelected = false; // asks the opposite

	DESCRIBED(CharacterSlotIndexSelectedConditionConfig)
};

// The player has the hero whose skills are shown.
struct SelectedCharacterSlotObtainedConditionConfig final : IConditionConfig
{
	DESCRIBED(SelectedCharacterSlotObtainedConditionConfig)
};

struct SkillSlotSelectedConditionConfig final : IConditionConfig
{
	rooftop::SkillId SkillId;

	DESCRIBED(SkillSlotSelectedConditionConfig)
};

struct GadgetSlotSelectedConditionConfig final : IConditionConfig
{
	rooftop::GadgetId GadgetId;

	DESCRIBED(GadgetSlotSelectedConditionConfig)
};

// The progression of this district is shown.
struct DistrictProgressionViewTypeConditionConfig final : IConditionConfig
{
	rooftop::DistrictId DistrictId;

	DESCRIBED(DistrictProgressionViewTypeConditionConfig)
};

// The fight and the streets.

struct IsActiveSkillAvailableConfig final : IConditionConfig
{
	Text SkillKey;
	List<std::string> ExcludeUnitAttributes = Empty; // the first target has none of them
	bool IsUnitTargetRequired = false;               // else a skill without a target will do

	DESCRIBED(IsActiveSkillAvailableConfig)
};

struct IsActiveSkillRunningConfig final : IConditionConfig
{
	Text SkillKey;

	DESCRIBED(IsActiveSkillRunningConfig)
};

struct IsActiveSkillUsedConfig final : IConditionConfig
{
	Text SkillKey;

	DESCRIBED(IsActiveSkillUsedConfig)
};

struct PlayerHasAnyAttributeConditionConfig final : IConditionConfig
{
	List<std::string> Attributes;

	DESCRIBED(PlayerHasAnyAttributeConditionConfig)
};

// There is a player, who has none of these attributes.
struct PlayerHasNotAnyAttributeConditionConfig final : IConditionConfig
{
	List<std::string> Attributes;

	DESCRIBED(PlayerHasNotAnyAttributeConditionConfig)
};

struct IsPlayerInRangeToPointConditionConfig final : IConditionConfig
{
	Text SpawnPointId;
	float Distance = 0;

	DESCRIBED(IsPlayerInRangeToPointConditionConfig)
};

// The web would catch the car that flees from the player.
struct IsCarTargetConditionConfig final : IConditionConfig
{
	DESCRIBED(IsCarTargetConditionConfig)
};

// Tutorials, input and the run.

// The event of a tutorial has happened once.
struct TutorialEventExistsConditionConfig final : IConditionConfig
{
	rooftop::TutorialEventId TutorialEventId;

	DESCRIBED(TutorialEventExistsConditionConfig)
};

// The current step of a skill's tutorial has lasted so long.
struct WaitFromStepActivationConditionConfig final : IConditionConfig
{
	float Seconds = 0; // of real time

	DESCRIBED(WaitFromStepActivationConditionConfig)
};

struct GameObjectActiveConditionConfig final : IConditionConfig
{
	Text TargetObjectTag;  // by which the tutorial knows the object
	bool IsActive = false; // the wanted answer

	DESCRIBED(GameObjectActiveConditionConfig)
};

struct CheckButtonStateConfig final : IConditionConfig
{
	int ButtonState = 0; // exactly these flags
	Text InputName;

	DESCRIBED(CheckButtonStateConfig)
};

struct FeatureConditionConfig final : IConditionConfig
{
	rooftop::FeatureId FeatureId; // a switch of `GameFeaturesConfig`
	bool Enable = false;          // the wanted answer

	DESCRIBED(FeatureConditionConfig)
};

struct SessionCountGreaterConditionConfig final : IConditionConfig
{
	int SessionCount = 0;

	DESCRIBED(SessionCountGreaterConditionConfig)
};

} // namespace rooftop
