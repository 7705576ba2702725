/*
 * Declares the helper that turns a hero's skins into cells of a tab. It has no state but four
 * references, and the caller owns the tab.
 */
#pragma once

#include "ui/heroes/SkillsScreenViewModel.h"

#include <functional>

namespace rooftop {

class IAssetDatabase;
class ICharacterSkinSetProvider;
class ICharacterSkinUnlocker;
class ICharacterSkinUnlockerSetProvider;
class IGameFeaturesConfiguration;
struct ICharacterSkinInfo;

// The cells of a hero's skins. Each says how the player gets that one.
class SkinCells
{
public:
	// The four objects have to outlive this one.
	SkinCells(const ICharacterSkinSetProvider& skinSet, const ICharacterSkinUnlockerSetProvider& unlockers,
		const IAssetDatabase& assets, const IGameFeaturesConfiguration& features)
		: _skinSet(skinSet), _unlockers(unlockers), _assets(assets), _features(features) {}

	using OnNew = std::function<void(SkinCellViewModel& cell)>;

	// First those that he has. The active one is marked.
	void Fill(SkinsSelectViewModel& tab, const CharacterId& hero, const CharacterSkinId& active, const OnNew& onNew) const;

private:
	// Does one skin; the public overload calls it for each that it lists.
	void Fill(SkinsSelectViewModel& tab, const ICharacterSkinInfo& skin, const CharacterSkinId& active,
		const OnNew& onNew) const;
	// True keeps the skin off the list altogether.
	bool IsOutOfReach(const CharacterSkinId& skin) const;
	static SkinCellViewModel& FindOrAdd(SkinsSelectViewModel& tab, const CharacterSkinId& skin, const OnNew& onNew);
	// This and the two below fill in the cell's details but return the type instead of setting it,
	// so ShowWayToGet can look at the price's answer before Fill stores it.
	CharacterSkinCellType ShowWayToGet(SkinCellViewModel& cell, const ICharacterSkinInfo& skin) const;
	CharacterSkinCellType ShowGoal(SkinCellViewModel& cell, const ICharacterSkinUnlocker& unlocker) const;
	CharacterSkinCellType ShowPrice(SkinCellViewModel& cell, const ICharacterSkinInfo& skin) const;

	const ICharacterSkinSetProvider& _skinSet;
	const ICharacterSkinUnlockerSetProvider& _unlockers;
	const IAssetDatabase& _assets;
	const IGameFeaturesConfiguration& _features;
};

} // namespace rooftop
