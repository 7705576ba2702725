/*
 * Fills the skins tab with a hero's skins and works out what each cell shows: that he has the
 * skin, what it costs, or where or by what deed he gets it. Fill passes each skin in reach to
 * FindOrAdd for its cell and to ShowWayToGet for its type, which leaves goals to ShowGoal and
 * prices to ShowPrice. Nothing is remembered between calls; the tab holds the cells and the sets
 * are read anew, so another Fill after a purchase updates the cells in place.
 */
#include "app/windows/heroes/SkinCells.h"

#include "base/ClassName.h"
#include "base/Errors.h"
#include "base/text/Format.h"
#include "game/core/IAssetDatabase.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockers.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"
#include "metagame/rules/skins/IGoal.h"

namespace rooftop {

// Adds and updates cells but removes and reorders none, so the caller clears the tab when the hero
// changes. A skin bought meanwhile keeps its place: with A owned and B not, B stays second after
// its purchase.
void SkinCells::Fill(
	SkinsSelectViewModel& tab, const CharacterId& hero, const CharacterSkinId& active, const OnNew& onNew) const
{
	// One set serves both loops, so they see the same state.
	const CharacterSkinSet skins = _skinSet.Get();
	for (const CharacterSkin* skin : skins.GetObtainedSkins(hero))
		Fill(tab, *skin, active, onNew);
	for (const CharacterSkin* skin : skins.GetNotObtainedSkins(hero))
		if (!IsOutOfReach(skin->Id))
			Fill(tab, *skin, active, onNew);
}

// The studio may have switched off the week's gifts, which alone bring some.
bool SkinCells::IsOutOfReach(const CharacterSkinId& skin) const
{
	// A skin without an unlocker gives null here, the cast keeps it null, and the skin counts as
	// within reach.
	const CharacterSkinUnlockerSet unlockers = _unlockers.Get();
	return !_features.Get().IsWeeklyDailyRewardsEnabled
		&& dynamic_cast<const CharacterSkinDailyRewardUnlocker*>(unlockers.FindUnlocker(skin));
}

void SkinCells::Fill(SkinsSelectViewModel& tab, const ICharacterSkinInfo& skin, const CharacterSkinId& active,
	const OnNew& onNew) const
{
	SkinCellViewModel& cell = FindOrAdd(tab, skin.Id, onNew);
	cell.CellType.Set(ShowWayToGet(cell, skin));
	cell.IsSelected.Set(skin.Id == active);
}

// Searches by id, so a skin has one cell however often the tab is filled. For a new cell onNew
// runs once, when the id is set but type and icon are not yet. The reference outlasts growth of
// the list, since the cells are held by pointer.
SkinCellViewModel& SkinCells::FindOrAdd(SkinsSelectViewModel& tab, const CharacterSkinId& skin, const OnNew& onNew)
{
	for (const auto& cell : tab.Skins)
		if (cell->SkinId.Value() == skin)
			return *cell;
	SkinCellViewModel& cell = *tab.Skins.emplace_back(std::make_shared<SkinCellViewModel>());
	cell.SkinId.Set(skin);
	onNew(cell);
	return cell;
}

// The order of the checks matters. Possession comes first, so an owned skin no longer shows its
// former way; no unlocker means that the price alone decides; the unlockers that point to a place
// come before CanUnlock is asked.
CharacterSkinCellType SkinCells::ShowWayToGet(SkinCellViewModel& cell, const ICharacterSkinInfo& skin) const
{
	using enum CharacterSkinCellType;
	auto showIcon = [&](CharacterSkinCellType type) {
		cell.Icon.Set(_assets.GetSprite(skin.IconId));
		return type;
	};
	if (_skinSet.Get().HasSkin(skin.Id))
		return showIcon(Obtained);
	// Kept in a local while the pointer found in it is in use.
	const CharacterSkinUnlockerSet unlockers = _unlockers.Get();
	const ICharacterSkinUnlocker* unlocker = unlockers.FindUnlocker(skin.Id);
	if (!unlocker)
		return ShowPrice(cell, skin);
	if (dynamic_cast<const CharacterSkinShopUnlocker*>(unlocker))
		return showIcon(Shop);
	if (dynamic_cast<const CharacterSkinEventMissionUnlocker*>(unlocker))
		return showIcon(EventMission);
	if (dynamic_cast<const CharacterSkinDailyRewardUnlocker*>(unlocker))
		return DailyReward;
	if (!unlocker->CanUnlock())
		return ShowGoal(cell, *unlocker);
	// The goal is met, but a price may remain. With a price of zero the type is Get and the flag
	// true; with one of 500 cash it is Cash and the flag false.
	const CharacterSkinCellType type = ShowPrice(cell, skin);
	cell.CanObtainSkinWithGoal.Set(type == Get);
	return type;
}

// What the player has to do before he can buy the skin.
CharacterSkinCellType SkinCells::ShowGoal(SkinCellViewModel& cell, const ICharacterSkinUnlocker& unlocker) const
{
	if (const auto* goal = dynamic_cast<const CharacterSkinGoalUnlocker*>(&unlocker))
	{
		// With 3 done of 10 the text is "3/10" and the count 10.
		cell.GoalText.Set(Format("{0}/{1}", goal->Goal().Current(), goal->Goal().Target()));
		cell.GoalIcon.Set(_assets.GetSprite(goal->Info().GoalIconId));
		cell.GoalCount = goal->Goal().Target();
		cell.GoalDescriptionKey.Set(goal->Info().GoalLocalizedDescriptionKey);
	}
	else if (const auto* reward = dynamic_cast<const CharacterSkinProgressionRewardUnlocker*>(&unlocker))
	{
		// Such a reward has no counter, so a text key takes the place of the numbers.
		cell.GoalIcon.Set(_assets.GetSprite(reward->Info().NameIconId));
		cell.GoalTextKey.Set(reward->Info().LocalizedNameKey);
		cell.GoalDescriptionKey.Set(reward->Info().LocalizedDescriptionKey);
	}
	else
		throw NotImplementedException(
			Format("The skin unlocker of type {0} is not supported.", ClassName(typeid(unlocker))));
	return CharacterSkinCellType::Goal;
}

CharacterSkinCellType SkinCells::ShowPrice(SkinCellViewModel& cell, const ICharacterSkinInfo& skin) const
{
	// Null for a price of another type, which then falls through to the exception at the end.
	const auto* price = dynamic_cast<const ResourcePrice*>(skin.Price.Get());
	if (price)
		cell.Icon.Set(_assets.GetSprite(skin.IconId));
	// Tested before the resources, so a price of zero shows as free and not as an amount of 0.
	if (price && price->IsZero())
		return CharacterSkinCellType::Get;
	// Cash goes before the ad token: a price with both shows as cash.
	if (const Cash* cash = price ? price->FindResource<Cash>() : nullptr)
	{
		cell.CashPrice.Set(Format("{0}", cash->Amount.Value()));
		return CharacterSkinCellType::Cash;
	}
	if (price && price->HasResource<AdToken>())
		return CharacterSkinCellType::Ad;
	throw NotImplementedException("Not supported skin price.");
}

} // namespace rooftop
