#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"

#include <memory>

namespace rooftop {

class IAssetDatabase;
class ICharacterProvider;
class ICharacterSkinConfiguration;
class ICharacterSkinSetProvider;
class IUnitsDatabase;
struct Skin;
struct UnitPreset;

// A hero in one of his skins. Any stand can show him: `_looks.Get(CharacterId::Varu).StandOn(_stand)`.
struct HeroLook
{
	template<class Stand>
	void StandOn(Stand& stand) const { stand.SetCharacter(Preset, Skin, SkinId); }

	std::shared_ptr<const UnitPreset> Preset;
	std::shared_ptr<const rooftop::Skin> Skin;
	CharacterSkinId SkinId;
};

// How windows show the heroes.
class HeroLooks
{
public:
	HeroLooks(const IUnitsDatabase& units, const ICharacterProvider& heroes, const ICharacterSkinConfiguration& skins,
		const ICharacterSkinSetProvider& skinSet, const IAssetDatabase& assets)
		: _units(units), _heroes(heroes), _skins(skins), _skinSet(skinSet), _assets(assets) {}

	HeroLook Get(const CharacterId& heroId) const; // in the skin that he wears, whether the player owns it or not
	HeroLook Get(const CharacterSkinId& skinId) const;

private:
	HeroLook Get(const CharacterId& heroId, const CharacterSkinId& skinId) const;

	const IUnitsDatabase& _units;
	const ICharacterProvider& _heroes;
	const ICharacterSkinConfiguration& _skins;
	const ICharacterSkinSetProvider& _skinSet;
	const IAssetDatabase& _assets;
};

} // namespace rooftop
