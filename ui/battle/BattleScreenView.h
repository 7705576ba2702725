/*
 * Declares the main screen's view: the refs that a template fills, and the hooks that the base
 * calls on binding and on showing or hiding.
 */
#pragma once

#include "ui/battle/BattleScreenViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class BattlePassButtonView;
class HeroSquadView;
class HitsDamageView;
class MainScreenDailyRewardView;
class MainScreenOfferView;
class MainScreenSubscriptionRewardView;
class ProgressionButtonView;

class BattleScreenView : public View<BattleScreenView, BattleScreenViewModel>
{
public:
	// Named like its class, which the member then hides inside this class. Hence the rooftop::
	// before the type, here and at the other members of this kind.
	Ref<rooftop::HitsDamageView> HitsDamageView;
	Ref<rooftop::HeroSquadView> HeroSquadView;
	Ref<Button> SettingsBtn;
	Ref<Button> SkillsBtn;
	Ref<Button> CashShopBtn;
	Ref<Button> ProgressionBtn;
	Ref<Button> BattlePassBtn;
	Ref<Button> LeaveArenaBtn;
	Ref<SceneObject> YouCanLeave;
	Ref<rooftop::ProgressionButtonView> ProgressionButtonView;
	Ref<rooftop::BattlePassButtonView> BattlePassButtonView;
	Ref<MainScreenSubscriptionRewardView> SubscriptionRewardBtn;
	Ref<MainScreenDailyRewardView> MainScreenDailyRewardBtn;
	Ref<MainScreenOfferView> OfferBtn;

	// Switches only the settings and leave buttons, and may be called again at each change.
	void SetBattleScreenViewType(BattleScreenViewType type);

	DESCRIBED(BattleScreenView)

protected:
	void OnBind() override;
	void OnMakeVisible() override;
	void OnMakeInvisible() override;
};

} // namespace rooftop
