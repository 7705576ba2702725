/*
 * Declares the hero lookups over the game config. The public methods take a hero id and share two
 * private helpers: one may find nothing, the other insists on a hero.
 */
#pragma once

#include "metagame/config/heroes/ICharacterConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct CharacterConfig;

class CharacterConfiguration final : public ICharacterConfiguration
{
public:
	explicit CharacterConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	int GetMaxLevel(CharacterId characterId) const override;
	float GetBaseDamage(CharacterId characterId) const override;
	const List<SkillId>& GetDefaultSkills(CharacterId characterId) const override;
	CharacterSkinId GetDefaultSkin(CharacterId characterId) const override;
	const List<Owned<CharacterSkinConfig>>& GetAllSkins(CharacterId characterId) const override;
	// Null if the level has no price. The pointer doesn't pass ownership.
	const IPrice* GetLevelUpPrice(CharacterId characterId, int currentLevel) const override;
	const List<Stat>& GetStats(CharacterId characterId, int level) const override;
	const List<VideoClipAssetId>& GetPreviewVideos(CharacterId characterId) const override;
	SpriteAssetId GetCharactersListIconId(CharacterId characterId) const override;
	SpriteAssetId GetPromoCharacterIconId(CharacterId characterId) const override;
	bool IsExists(CharacterId characterId) const override;
	std::vector<CharacterId> GetAllCharacters() const override;

private:
	// Null for an unknown or hidden hero.
	const CharacterConfig* FindCharacterConfig(CharacterId characterId) const;
	// For getters that can't answer without a hero; it returns a reference, so they have no null
	// to test.
	const CharacterConfig& GetCharacterConfig(CharacterId characterId) const;

	// Not owned; it must outlive this object, since every lookup goes back to it.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
