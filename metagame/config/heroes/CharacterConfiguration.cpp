/*
 * Answers questions about heroes from the game config, which is fetched from the provider on each
 * call, so nothing is cached here. Most getters go through GetCharacterConfig, which refuses an
 * empty id and relies on FindCharacterConfig to pass over hidden heroes. Skins take another path,
 * through an index. Lists are returned by reference into the config.
 */
#include "metagame/config/heroes/CharacterConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/GameConfigIndexes.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/CharacterConfig.h"

namespace rooftop {

// The greatest Level value among the hero's levels, not their count: levels 1, 2 and 5 give 5.
int CharacterConfiguration::GetMaxLevel(CharacterId characterId) const
{
	return Greatest(GetCharacterConfig(characterId).Levels, &CharacterLevelConfig::Level);
}

float CharacterConfiguration::GetBaseDamage(CharacterId characterId) const
{
	return GetCharacterConfig(characterId).BaseDamage;
}

const List<SkillId>& CharacterConfiguration::GetDefaultSkills(CharacterId characterId) const
{
	return GetCharacterConfig(characterId).DefaultSkills;
}

CharacterSkinId CharacterConfiguration::GetDefaultSkin(CharacterId characterId) const
{
	return GetCharacterConfig(characterId).DefaultSkin;
}

// Looks in the skin index by hero id and never reads IsHidden, so a hidden hero's skins can still
// be found. A hero without an entry there goes to Found with the message, not to an empty list.
const List<Owned<CharacterSkinConfig>>& CharacterConfiguration::GetAllSkins(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	return Found(GameConfigIndexes::Of(_provider.Get()).Skins.FindCharacterSkinConfigs(characterId),
		"Can't find {0} for character {1}", "CharacterSkinSetConfig", characterId);
}

// The price is stored with the level being left: going from 3 to 4 reads level 3. Null means that
// the level exists but has no price; an unknown hero or level goes through Found instead. The
// config keeps ownership of the price.
const IPrice* CharacterConfiguration::GetLevelUpPrice(CharacterId characterId, int currentLevel) const
{
	return GetCharacterConfig(characterId).GetLevelConfig(currentLevel).LevelUpPrice.Get();
}

const List<Stat>& CharacterConfiguration::GetStats(CharacterId characterId, int level) const
{
	return GetCharacterConfig(characterId).GetLevelConfig(level).Stats;
}

const List<VideoClipAssetId>& CharacterConfiguration::GetPreviewVideos(CharacterId characterId) const
{
	return GetCharacterConfig(characterId).CharacterPreviewVideo;
}

SpriteAssetId CharacterConfiguration::GetCharactersListIconId(CharacterId characterId) const
{
	return GetCharacterConfig(characterId).CharactersListIconId;
}

SpriteAssetId CharacterConfiguration::GetPromoCharacterIconId(CharacterId characterId) const
{
	return GetCharacterConfig(characterId).PromoCharacterIconId;
}

// False for a hidden hero as well as an unknown one. An empty id is a caller's mistake and is
// asserted, not answered with false.
bool CharacterConfiguration::IsExists(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	return FindCharacterConfig(characterId);
}

// Keeps the order of CharacterSet and leaves hidden heroes out, in step with FindCharacterConfig,
// so that each listed hero can also be looked up.
std::vector<CharacterId> CharacterConfiguration::GetAllCharacters() const
{
	std::vector<CharacterId> characters;
	for (const CharacterConfig& hero : Records(_provider.Get().CharacterSet))
		if (!hero.IsHidden)
			characters.push_back(hero.Id);
	return characters;
}

// The one place where lookups by id skip hidden heroes; null if none is left. IsExists needs that
// null, while GetCharacterConfig passes it to Found.
const CharacterConfig* CharacterConfiguration::FindCharacterConfig(CharacterId characterId) const
{
	return FindFirst(_provider.Get().CharacterSet,
		[&](const CharacterConfig& hero) { return !hero.IsHidden && hero.Id == characterId; });
}

const CharacterConfig& CharacterConfiguration::GetCharacterConfig(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	return Found(FindCharacterConfig(characterId), "Can't find {0} with id {1}", "CharacterConfig", characterId);
}

} // namespace rooftop
