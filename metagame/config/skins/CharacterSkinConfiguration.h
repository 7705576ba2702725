/*
 * Declares the lookup of heroes' skins and their unlockers. It stores neither config nor index,
 * only the provider, from which each call starts.
 */
#pragma once

#include "metagame/config/skins/ICharacterSkinConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
class SkinIndex;

class CharacterSkinConfiguration final : public ICharacterSkinConfiguration
{
public:
	explicit CharacterSkinConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	const List<Owned<ICharacterSkinUnlockerConfig>>& GetAllSkinUnlockers() const override;
	// The one query about a skin that accepts an unknown id; the others fail for it.
	bool IsExists(CharacterSkinId skinId) const override;
	CharacterId GetCharacter(CharacterSkinId skinId) const override;
	SpriteAssetId GetIconId(CharacterSkinId skinId) const override;
	SpriteAssetId GetRewardIconId(CharacterSkinId skinId) const override;
	SpriteAssetId GetBattlePassRewardIconId(CharacterSkinId skinId) const override;
	const ICharacterSkinInfo& GetCharacterSkinInfo(CharacterSkinId skinId) const override;

private:
	const SkinIndex& Index() const;

	// Not owned, so it must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
