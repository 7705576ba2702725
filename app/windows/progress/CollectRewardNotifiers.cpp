/*
 * Opens the popup that shows a collected reward, for the battle pass and for a district. Each
 * Notify looks up its own icon and title picture and passes them to the shared Show, which fills
 * the popup and returns it, so that the caller can add what only it knows. The hero stand outlives
 * a single popup, so Show decides anew each time whether it is seen.
 */
#include "app/windows/progress/CollectRewardNotifiers.h"

#include "app/windows/SkillCombos.h"
#include "app/windows/progress/RewardPanels.h"
#include "game/core/IAssetDatabase.h"
#include "game/units/ICharacterStandProgression.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/info/IDistrictInfo.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/progress/DistrictProgressionCollectRewardViewModel.h"

namespace rooftop {

DistrictProgressionCollectRewardViewModel& ProgressionCollectRewardNotifier::Show(const IContent& reward,
	const LocalizationId& label, const SpriteAssetId& icon, const SpriteAssetId& titlePicture, int nextRewardLevel)
{
	const RewardPanel panel = _panels.Get(reward, label);
	// Only a reference is kept here, so the popup has to be held elsewhere while it is filled.
	auto& window = *_popups.Show<DistrictProgressionCollectRewardViewModel>({}, true);
	window.DistrictIcon.Set(_assets.GetSprite(icon));
	window.RewardLevel = nextRewardLevel;
	window.Id.Set(std::string(panel.Id.View()));
	// The icon of the owner wins; the picture from the caller is used only when the panel has
	// none.
	window.TitleImage.Set(panel.OwnerIcon.IsMissing() ? titlePicture : panel.OwnerIcon);
	// The hero is put on the stand before the stand is switched on below.
	if (panel.Hero)
		panel.Hero->StandOn(_stand);
	_stand.SetActive(panel.Hero.has_value()); // the reward before may have been a hero
	_stand.SetCharacterVisibility(panel.Hero.has_value());
	RewardPanels::Fill(window, panel);
	if (panel.Skill)
	{
		window.SkillSprite.Set(_assets.GetSprite(panel.Skill->IconId()));
		window.ComboViewModels.Set(CombosOf(*panel.Skill, _assets));
		window.SkillDescription.SetAndTell(panel.Skill->LocalizedDescriptionKey());
	}
	return window;
}

void BattlePassCollectRewardNotifier::Notify(const IContent& rewardContent, const LocalizationId& rewardLabelKey,
	int nextRewardLevel)
{
	// Both pictures come from the look of the whole pass and do not depend on the reward.
	const BattlePassViewConfig& look = _configuration.GetViewConfig();
	Show(rewardContent, rewardLabelKey, look.LogoSpriteAssetId, look.LevelSpriteAssetId, nextRewardLevel);
}

void DistrictProgressionCollectRewardNotifier::Notify(const IContent& droppedRewardContent,
	const LocalizationId& droppedRewardLabelKey, bool isNextRewardAds, const DistrictId& districtId, int nextRewardLevel)
{
	const IDistrictInfo& district = _progressions.GetProgression(districtId).DistrictInfo();
	// No title picture is given, so only the icon of an owner can stand in the title.
	auto& window = Show(droppedRewardContent, droppedRewardLabelKey, district.ActiveIconId, {}, nextRewardLevel);
	window.IsNextRewardAds.Set(isNextRewardAds);
	// An ad as the next step always enables the exit. Without one the feature flag alone decides:
	// flag off gives false, flag on gives true.
	window.IsExitButtonEnabled.Set(
		isNextRewardAds || _features.Get().IsDistrictProgressionCollectExitButtonAlwaysEnabled);
}

} // namespace rooftop
