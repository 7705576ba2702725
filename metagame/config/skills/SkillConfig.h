#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SkillId.h"
#include "base/ids/VideoClipAssetId.h"
#include "metagame/core/SkillComboItemData.h"

namespace rooftop {

struct IPrice;

struct SkillLevelConfig
{
	int Level = 0;              // at level 0 the player doesn't have the skill yet
	Owned<IPrice> LevelUpPrice; // from this level to the next

	DESCRIBED(SkillLevelConfig)
};

// A skill of a hero or a gadget.
struct SkillConfig
{
	SkillId Id;
	LocalizationId LocalizedNameKey;
	LocalizationId LocalizedDescriptionKey;
	VideoClipAssetId VideoClipId;
	SpriteAssetId IconId;
	SpriteAssetId PreviewIconId;
	bool IsUltimate = false;
	bool IsHidden = false;              // for the game it doesn't exist
	List<SkillId> UnlockSkills = Empty; // the next ones in the tree
	List<SkillComboItemData> ComboSequence = Empty;
	List<Owned<SkillLevelConfig>> Levels = Empty;

	SkillLevelConfig& GetLevelConfig(int level) const;

	DESCRIBED(SkillConfig)
};

} // namespace rooftop
