/*
 * Builds the table that tells which popups appear or vanish when the navigator goes from one
 * window to another. Most of it rests on two lists, one that clears away the popups of play and
 * one that brings them back, and single rules add to the first where a window needs more.
 * UINavigator looks up the pair of windows and runs the actions of the rule in order. The two
 * windows of the pair are hidden and shown by the navigator itself, so rules name only what else
 * has to change.
 */
#include "ui/navigation/NavigatorConfig.h"

#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/EmptyScreenViewModel.h"
#include "ui/battle/arena/ArenaMissionCompleteProgressPopupViewModel.h"
#include "ui/battle/arena/ArenaProgressViewModel.h"
#include "ui/battle/arena/NextArenaLevelPopupViewModel.h"
#include "ui/battle/bars/HealthBarSetPopupViewModel.h"
#include "ui/battle/cash/CashIncomeViewModel.h"
#include "ui/battle/cash/LootBoxPopupViewModel.h"
#include "ui/battle/cash/MoveResourcePopupViewModel.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/battle/input/QuickTimeEventsPopupViewModel.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/battle/marks/InteractionsPopupViewModel.h"
#include "ui/battle/marks/TutorialPopupViewModel.h"
#include "ui/battle/messages/CombatMessagesViewModel.h"
#include "ui/battle/missions/DefendObjectMissionPopupViewModel.h"
#include "ui/battle/missions/DeliveryProgressViewModel.h"
#include "ui/battle/missions/MissionsJournalPopupViewModel.h"
#include "ui/battle/missions/TimerPopupViewModel.h"
#include "ui/battle/talks/ConversationScreenViewModel.h"
#include "ui/battle/talks/DialoguePopupViewModel.h"
#include "ui/battle/vignettes/CharacterVignetteViewModel.h"
#include "ui/battle/vignettes/CinematicFadePopupModel.h"
#include "ui/battle/vignettes/VignettePopupViewModel.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/popups/FadePopupViewModel.h"
#include "ui/popups/LoadingPopupViewModel.h"
#include "ui/popups/SettingsPopupViewModel.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"
#include "ui/rewards/ClaimCashScreenViewModel.h"
#include "ui/rewards/UnlockFeatureScreenViewModel.h"
#include "ui/rewards/UnlockSkillScreenViewModel.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"
#include "ui/shop/InstantMoneyViewModel.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"
#include "ui/shop/ShopPopupViewModel.h"

namespace rooftop {

namespace {

using Actions = std::vector<TransitionAction>;

// A kind is known by its address. WindowKindOf is an inline constant, so each source file gets the
// same address for the same class, and WindowModelsFactory can use it as a key.
template<class T> constexpr const WindowKind* Window = &WindowKindOf<T>;
template<class T> constexpr TransitionAction Show{Window<T>, WindowActionType::Show};
template<class T> constexpr TransitionAction Hide{Window<T>, WindowActionType::Hide};

// Takes the first list by value, so hidePlay itself stays unchanged and can be used for the next
// rule. The further actions run after it.
Actions With(Actions actions, const Actions& further)
{
	actions.insert(actions.end(), further.begin(), further.end());
	return actions;
}

} // namespace

// Each call builds a new table. The kinds it points to are constants that last as long as the
// program, but UINavigator keeps only a reference to the table, so the caller has to hold on to
// the result.
NavigatorConfig GetNavigatorConfig()
{
	// Leaves out some popups that showPlay shows. The tutorial and the cinematic fade are hidden
	// by those rules that add them, while cash income, moving resources, the vignette and quick
	// time events are hidden by no rule here.
	const Actions hidePlay = {
		Hide<CombatMessagesViewModel>,
		Hide<DialoguePopupViewModel>,
		Hide<MissionsJournalPopupViewModel>,
		Hide<InputPopupViewModel>,
		Hide<LootBoxPopupViewModel>,
		Hide<InteractionsPopupViewModel>,
		Hide<HealthBarSetPopupViewModel>,
		Hide<IndicatorsPopupViewModel>,
		Hide<DeliveryProgressViewModel>,
		Hide<DefendObjectMissionPopupViewModel>,
		Hide<InstantMoneyViewModel>,
		Hide<ArenaProgressViewModel>,
		Hide<CharacterVignetteViewModel>,
		Hide<TimerPopupViewModel>,
		Hide<ArenaMissionCompleteProgressPopupViewModel>,
		Hide<NextArenaLevelPopupViewModel>,
	};
	// Begins by hiding the resources popup, which the rules for the skills screen and the shop
	// have shown. A popup that is added to hidePlay belongs here too, or it stays away once the
	// player is back in battle.
	const Actions showPlay = {
		Hide<ResourcesPopupViewModel>,
		Show<CombatMessagesViewModel>,
		Show<DialoguePopupViewModel>,
		Show<MissionsJournalPopupViewModel>,
		Show<InputPopupViewModel>,
		Show<LootBoxPopupViewModel>,
		Show<InteractionsPopupViewModel>,
		Show<HealthBarSetPopupViewModel>,
		Show<TutorialPopupViewModel>,
		Show<IndicatorsPopupViewModel>,
		Show<DeliveryProgressViewModel>,
		Show<DefendObjectMissionPopupViewModel>,
		Show<InstantMoneyViewModel>,
		Show<CashIncomeViewModel>,
		Show<ArenaProgressViewModel>,
		Show<CharacterVignetteViewModel>,
		Show<TimerPopupViewModel>,
		Show<ArenaMissionCompleteProgressPopupViewModel>,
		Show<NextArenaLevelPopupViewModel>,
		Show<CinematicFadePopupModel>,
		// These stay beside other windows, one of which may have come between the loading screen and the first battle screen.
		Show<MoveResourcePopupViewModel>,
		Show<VignettePopupViewModel>,
		Show<QuickTimeEventsPopupViewModel>,
	};

	NavigatorConfig config;
	// Showing one of these empties the history first: after battle, skills and loading, only
	// loading is left in it, and Back does nothing there.
	config.AnchorViews = {Window<LoadingPopupViewModel>, Window<FadePopupViewModel>};
	// A rule holds for one direction only, so the way back needs its own. For example, going from
	// battle to the settings hides the sixteen popups of hidePlay, then the resources, the
	// cinematic fade and the tutorial, and the way back runs showPlay. An empty list does the same
	// as no rule: no other window changes. That is why the popups of play stay as they are during
	// a conversation, and why the resources popup, shown on the way to the skills screen, is still
	// there when the player goes on to the shop.
	config.TransitionActions = {
		// These come by themselves, also while the screen is dark.
		{Window<BattleScreenViewModel>, Window<UnlockFeatureScreenViewModel>, {Hide<CinematicFadePopupModel>}},
		{Window<BattleScreenViewModel>, Window<UnlockSkinScreenViewModel>, {Hide<CinematicFadePopupModel>}},
		{Window<BattleScreenViewModel>, Window<UnlockSkillScreenViewModel>, {Hide<CinematicFadePopupModel>}},
		{Window<BattleScreenViewModel>, Window<ClaimCashScreenViewModel>, {Hide<CinematicFadePopupModel>}},
		{Window<UnlockFeatureScreenViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<UnlockSkinScreenViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<BattleScreenViewModel>, Window<SkillsScreenViewModel>,
			With(hidePlay, {Show<ResourcesPopupViewModel>, Hide<CinematicFadePopupModel>})},
		{Window<LoadingPopupViewModel>, Window<DistrictProgressionViewModel>, hidePlay},
		{Window<SkillsScreenViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<BattleScreenViewModel>, Window<SettingsPopupViewModel>,
			With(hidePlay, {
				Hide<ResourcesPopupViewModel>,
				Hide<CinematicFadePopupModel>,
				Hide<TutorialPopupViewModel>,
			})},
		{Window<SettingsPopupViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<BattleScreenViewModel>, Window<ShopPopupViewModel>,
			With(hidePlay, {Show<ResourcesPopupViewModel>, Hide<TutorialPopupViewModel>})},
		{Window<ShopPopupViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<LoadingPopupViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<FadePopupViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<BattleScreenViewModel>, Window<FadePopupViewModel>,
			With(hidePlay, {Hide<ResourcesPopupViewModel>, Hide<TutorialPopupViewModel>})},
		{Window<SkillsScreenViewModel>, Window<ShopPopupViewModel>, {}},
		{Window<ShopPopupViewModel>, Window<SkillsScreenViewModel>, {}},
		{Window<PremiumSubscriptionDailyRewardViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<BattleScreenViewModel>, Window<PremiumSubscriptionDailyRewardViewModel>,
			With(hidePlay, {Hide<ResourcesPopupViewModel>})},
		{Window<BattleScreenViewModel>, Window<ConversationScreenViewModel>, {}},
		{Window<ConversationScreenViewModel>, Window<BattleScreenViewModel>, {}},
		{Window<BattleScreenViewModel>, Window<DistrictProgressionViewModel>,
			With(hidePlay, {Hide<CinematicFadePopupModel>})},
		{Window<DistrictProgressionViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<BattleScreenViewModel>, Window<DistrictProgressionLevelUpViewModel>,
			With(hidePlay, {Hide<CinematicFadePopupModel>})},
		{Window<BattleScreenViewModel>, Window<EmptyScreenViewModel>, hidePlay},
		{Window<EmptyScreenViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<DistrictProgressionViewModel>, Window<SkillsScreenViewModel>, {Show<ResourcesPopupViewModel>}},
		{Window<SkillsScreenViewModel>, Window<DistrictProgressionViewModel>, {Hide<ResourcesPopupViewModel>}},
		{Window<ClaimCashScreenViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<UnlockSkillScreenViewModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<BattleScreenViewModel>, Window<BattlePassScreenModel>,
			With(hidePlay, {Hide<CinematicFadePopupModel>})},
		{Window<BattlePassScreenModel>, Window<BattleScreenViewModel>, showPlay},
		{Window<BattlePassScreenModel>, Window<ShopPopupViewModel>, {}},
		{Window<ShopPopupViewModel>, Window<BattlePassScreenModel>, {}},
	};
	return config;
}

} // namespace rooftop
