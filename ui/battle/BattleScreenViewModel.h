/*
 * Holds what the main screen shows and does: a model for each child view, two properties for its
 * state and a command for each button.
 */
#pragma once

#include "ui/battle/ProgressionButtonViewModel.h"
#include "ui/battle/messages/HitsDamageViewModel.h"
#include "ui/battle/squad/HeroSquadViewModel.h"
#include "ui/core/ScreenViewModelBase.h"
#include "ui/rewards/MainScreenDailyRewardViewModel.h"

namespace rooftop {

// Decides whether the view offers the settings or the way out of the arena.
enum class BattleScreenViewType
{
	Default = 0,
	Arena = 1,
};

// The main screen of play.
struct BattleScreenViewModel : ScreenViewModelBase
{
	// The child models are held by value, so they are made and destroyed together with the
	// screen's model.
	rooftop::HitsDamageViewModel HitsDamageViewModel;
	rooftop::HeroSquadViewModel HeroSquadViewModel;
	rooftop::ProgressionButtonViewModel ProgressionButtonViewModel;
	rooftop::BattlePassButtonViewModel BattlePassButtonViewModel;
	MainScreenSubscriptionRewardViewModel SubscriptionRewardViewModel;
	MainScreenDailyRewardViewModel DailyRewardViewModel;
	MainScreenOfferViewModel OfferViewModel;
	Property<rooftop::BattleScreenViewType> BattleScreenViewType;
	Property<bool> YouCanLeave; // the hint says so
	ActionCommand OpenSettings;
	ActionCommand OpenSkills;
	ActionCommand OpenCashShop;
	ActionCommand OpenProgression;
	ActionCommand OpenBattlePass;
	ActionCommand LeaveArena;

	// Names the screen's own two properties, without the child models and commands.
	SHOWN_WITH(ScreenViewModelBase, BattleScreenViewType, YouCanLeave)
};

} // namespace rooftop
