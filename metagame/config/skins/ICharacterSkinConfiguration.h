#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/records/List.h"
#include "base/records/Owned.h"

namespace rooftop {

struct ICharacterSkinInfo;
struct ICharacterSkinUnlockerConfig;

// What is configured for a skin. `ICharacterConfiguration` has the skins of a hero.
class ICharacterSkinConfiguration
{
public:
	virtual ~ICharacterSkinConfiguration() = default;

	virtual const List<Owned<ICharacterSkinUnlockerConfig>>& GetAllSkinUnlockers() const = 0;
	virtual bool IsExists(CharacterSkinId skinId) const = 0;
	virtual CharacterId GetCharacter(CharacterSkinId skinId) const = 0;
	virtual SpriteAssetId GetIconId(CharacterSkinId skinId) const = 0;
	virtual SpriteAssetId GetRewardIconId(CharacterSkinId skinId) const = 0; // as a reward of a progression
	virtual SpriteAssetId GetBattlePassRewardIconId(CharacterSkinId skinId) const = 0;
	virtual const ICharacterSkinInfo& GetCharacterSkinInfo(CharacterSkinId skinId) const = 0;
};

} // namespace rooftop
