#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/SkillId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/ids/VideoClipAssetId.h"
#include "metagame/core/Stat.h"

namespace rooftop {

struct IPrice;

struct CharacterLevelConfig
{
	int Level = 0;
	List<Stat> Stats = Empty;
	Owned<IPrice> LevelUpPrice; // from this level to the next

	DESCRIBED(CharacterLevelConfig)
};

// A hero.
struct CharacterConfig
{
	CharacterId Id;
	float BaseDamage = 0;
	List<Owned<CharacterLevelConfig>> Levels;
	bool IsHidden = false;       // taken out of the game without losing its data
	List<SkillId> DefaultSkills; // what the hero starts with
	CharacterSkinId DefaultSkin;
	List<VideoClipAssetId> CharacterPreviewVideo;
	SpriteAssetId CharactersListIconId;
	SpriteAssetId PromoCharacterIconId;

	CharacterLevelConfig& GetLevelConfig(int level) const;

	DESCRIBED(CharacterConfig)
};

} // namespace rooftop
