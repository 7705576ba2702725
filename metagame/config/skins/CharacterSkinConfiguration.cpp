/*
 * Answers queries about heroes' skins from the current game config. Those about one skin use the
 * SkinIndex kept with the config's indexes, and only the unlockers are read from the config
 * directly. The icon getters take a field from GetCharacterSkinInfo and so fail with it for an
 * unknown skin; IsExists is the way to ask first.
 */
#include "metagame/config/skins/CharacterSkinConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/GameConfigIndexes.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"

namespace rooftop {

const List<Owned<ICharacterSkinUnlockerConfig>>& CharacterSkinConfiguration::GetAllSkinUnlockers() const
{
	// The set of unlockers has to be there, but its list is returned as it is, even when empty.
	return Need(_provider.Get().CharacterSkinUnlockerSet, "CharacterSkinUnlockerSet").Items;
}

bool CharacterSkinConfiguration::IsExists(CharacterSkinId skinId) const
{
	return Index().FindCharacterSkinConfig(skinId);
}

CharacterId CharacterSkinConfiguration::GetCharacter(CharacterSkinId skinId) const
{
	AssertUtils::NotEmpty(skinId, "characterSkinId");
	// The skin's own record doesn't name its hero, so the index has to tell.
	return Found(Index().FindCharacterId(skinId),
		"Can't find {0} for character skin {1}", "CharacterId", skinId);
}

SpriteAssetId CharacterSkinConfiguration::GetIconId(CharacterSkinId skinId) const
{
	return GetCharacterSkinInfo(skinId).IconId;
}

SpriteAssetId CharacterSkinConfiguration::GetRewardIconId(CharacterSkinId skinId) const
{
	return GetCharacterSkinInfo(skinId).ProgressionRewardIconId;
}

SpriteAssetId CharacterSkinConfiguration::GetBattlePassRewardIconId(CharacterSkinId skinId) const
{
	return GetCharacterSkinInfo(skinId).BattlePassRewardIconId;
}

const ICharacterSkinInfo& CharacterSkinConfiguration::GetCharacterSkinInfo(CharacterSkinId skinId) const
{
	AssertUtils::NotEmpty(skinId, "characterSkinId");
	return Found(Index().FindCharacterSkinConfig(skinId),
		"Can't find {0} for character skin {1}", "CharacterSkinConfig", skinId);
}

const SkinIndex& CharacterSkinConfiguration::Index() const
{
	// Asked for on each call, so the index goes with the config that the provider returns now.
	return GameConfigIndexes::Of(_provider.Get()).Skins;
}

} // namespace rooftop
