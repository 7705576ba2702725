/*
 * Joins the objects of the main screen to its view model. OnBind hands the child views their parts
 * of the model and the buttons their commands, while the type of the screen decides which of two
 * buttons is seen.
 */
#include "ui/battle/BattleScreenView.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/ProgressionButtonView.h"
#include "ui/battle/messages/HitsDamageView.h"
#include "ui/battle/squad/HeroSquadView.h"
#include "ui/rewards/MainScreenRewardView.h"

namespace rooftop {

DESCRIBE_DERIVED(BattleScreenView, ViewBase, HitsDamageView, HeroSquadView, SettingsBtn, SkillsBtn, CashShopBtn,
	ProgressionBtn, BattlePassBtn, LeaveArenaBtn, YouCanLeave, ProgressionButtonView, BattlePassButtonView,
	SubscriptionRewardBtn, MainScreenDailyRewardBtn, OfferBtn)

// The player leaves an arena only by the button that stands in place of the settings.
void BattleScreenView::SetBattleScreenViewType(BattleScreenViewType type)
{
	// Exactly one of the two is active: Arena shows leaving and hides the settings, any other type
	// does the reverse.
	LeaveArenaBtn->Object().SetActive(type == BattleScreenViewType::Arena);
	SettingsBtn->Object().SetActive(type != BattleScreenViewType::Arena);
}

void BattleScreenView::OnBind()
{
	BattleScreenViewModel& screen = *ViewModel();
	// The children's models are members of the screen's model, so they live only as long as it
	// does. The refs aren't checked, so the template must fill them all.
	BindChild(*HitsDamageView, screen.HitsDamageViewModel);
	BindChild(*HeroSquadView, screen.HeroSquadViewModel);
	BindChild(*ProgressionButtonView, screen.ProgressionButtonViewModel);
	BindChild(*BattlePassButtonView, screen.BattlePassButtonViewModel);
	BindChild(*SubscriptionRewardBtn, screen.SubscriptionRewardViewModel);
	BindChild(*MainScreenDailyRewardBtn, screen.DailyRewardViewModel);
	BindChild(*OfferBtn, screen.OfferViewModel);

	OnClick(*SettingsBtn, screen.OpenSettings);
	OnClick(*SkillsBtn, screen.OpenSkills);
	OnClick(*CashShopBtn, screen.OpenCashShop);
	OnClick(*ProgressionBtn, screen.OpenProgression);
	OnClick(*BattlePassBtn, screen.OpenBattlePass);
	OnClick(*LeaveArenaBtn, screen.LeaveArena);
}

// The squad is told by hand when the screen appears or goes.
void BattleScreenView::OnMakeVisible() { HeroSquadView->MakeVisible(); }
void BattleScreenView::OnMakeInvisible() { HeroSquadView->MakeInvisible(); }

} // namespace rooftop
