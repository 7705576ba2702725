/*
 * Names the fields of the hero and level records for DESCRIBE and finds a hero's level by its
 * number.
 */
#include "metagame/config/heroes/CharacterConfig.h"

#include "metagame/config/Lookup.h"
#include "metagame/resources/IPrice.h"

namespace rooftop {

DESCRIBE(CharacterLevelConfig, Level, Stats, LevelUpPrice)
DESCRIBE(CharacterConfig, Id, BaseDamage, Levels, IsHidden, DefaultSkills, DefaultSkin, CharacterPreviewVideo,
	CharactersListIconId, PromoCharacterIconId)

CharacterLevelConfig& CharacterConfig::GetLevelConfig(int level) const
{
	// Matches the Level field, not the position in the list: level 3 is the entry whose Level is
	// 3, even if it stands first.
	return Found(FindSingle(Levels, &CharacterLevelConfig::Level, level),
		"Can't find {0} with level {1}", "CharacterLevelConfig", level);
}

} // namespace rooftop
