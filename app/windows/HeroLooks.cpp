/*
 * Gathers a hero's preset, skin asset and skin id into one HeroLook. Each public overload finds
 * the missing half, the skin from the hero or the hero from the skin, and passes both to the
 * private one.
 */
#include "app/windows/HeroLooks.h"

#include "base/ids/UnitId.h"
#include "game/core/IAssetDatabase.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/Skin.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"

namespace rooftop {

HeroLook HeroLooks::Get(const CharacterId& heroId) const { return Get(heroId, _heroes.Get(heroId)->CurrentSkin()); }

HeroLook HeroLooks::Get(const CharacterSkinId& skinId) const { return Get(_skins.GetCharacter(skinId), skinId); }

HeroLook HeroLooks::Get(const CharacterId& heroId, const CharacterSkinId& skinId) const
{
	// The hero's id text doubles as the unit's id, so the two must be spelled alike.
	return {_units.Get(UnitId(heroId.View())),
		_assets.GetScriptableObject<Skin>(_skinSet.Get().GetSkin(skinId).SkinAssetId), skinId};
}

} // namespace rooftop
