#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/ids/DailyRewardSequenceId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/OfferId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"
#include "metagame/core/TagGroups.h"

namespace rooftop {

struct IGoalConfig;

// How one skin is obtained.
struct ICharacterSkinUnlockerConfig : Polymorphic
{
	static constexpr int TagGroup = TagGroups::Data;

	~ICharacterSkinUnlockerConfig() override = 0;

	rooftop::CharacterSkinId CharacterSkinId;
	bool IsDeferredSkinDisplay = false; // the skin is presented later, not at the moment when it is unlocked

	DESCRIBED(ICharacterSkinUnlockerConfig)
};

// The skin is obtained by reaching a goal.
struct CharacterSkinGoalUnlockerConfig final : ICharacterSkinUnlockerConfig
{
	SpriteAssetId GoalIconId;
	LocalizationId GoalLocalizedDescriptionKey;
	int NotificationTarget = 1;                // progress is told each time that it grew by so much
	int NotificationCampaignLevelRequired = 1; // and not before this campaign level
	Owned<IGoalConfig> Goal;

	DESCRIBED(CharacterSkinGoalUnlockerConfig)
};

// The skin is a reward of a progression.
struct CharacterSkinProgressionRewardUnlockerConfig final : ICharacterSkinUnlockerConfig
{
	SpriteAssetId NameIconId;
	LocalizationId LocalizedNameKey;
	LocalizationId LocalizedDescriptionKey;

	DESCRIBED(CharacterSkinProgressionRewardUnlockerConfig)
};

// The skin comes with an offer of the shop.
struct CharacterSkinShopUnlockerConfig final : ICharacterSkinUnlockerConfig
{
	rooftop::OfferId OfferId;

	DESCRIBED(CharacterSkinShopUnlockerConfig)
};

// The skin is given in an event mission.
struct CharacterSkinEventMissionUnlockerConfig final : ICharacterSkinUnlockerConfig
{
	DESCRIBED(CharacterSkinEventMissionUnlockerConfig)
};

// The skin is given on a day of a daily-reward calendar.
struct CharacterSkinDailyRewardUnlockerConfig final : ICharacterSkinUnlockerConfig
{
	rooftop::DailyRewardSequenceId DailyRewardSequenceId;

	DESCRIBED(CharacterSkinDailyRewardUnlockerConfig)
};

} // namespace rooftop
