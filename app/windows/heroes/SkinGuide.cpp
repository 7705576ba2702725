/*
 * Opens the place where a skin is to be had, chosen by the kind of its unlocker: the shop at the
 * category of the offer, or the daily rewards at the set that holds the skin. Without an unlocker,
 * or with one of another kind, both casts give null and nothing opens.
 */
#include "app/windows/heroes/SkinGuide.h"

#include "app/windows/OpenShop.h"
#include "metagame/config/shop/IShopProductConfiguration.h"
#include "metagame/info/IShopCategoryInfo.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockers.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"

namespace rooftop {

void SkinGuide::Show(const CharacterSkinId& skin)
{
	const CharacterSkinUnlockerSet unlockers = _unlockers.Get();
	const ICharacterSkinUnlocker* unlocker = unlockers.FindUnlocker(skin);
	if (const auto* offer = dynamic_cast<const CharacterSkinShopUnlocker*>(unlocker))
		OpenShop(_popups, _shop.GetCategoryInfo(offer->Info().OfferId).CategoryName);
	if (const auto* day = dynamic_cast<const CharacterSkinDailyRewardUnlocker*>(unlocker))
	{
		const auto calendar = _popups.Get<DailyRewardsPopupViewModel>(true);
		// Set before TryShow, so the popup has its set and reason when it opens.
		calendar->SelectedDailyRewardSet.Set(day->Info().DailyRewardSequenceId);
		calendar->OpeningReason = OpeningReasonType::Manual;
		calendar->TryShow.Execute();
	}
}

} // namespace rooftop
