/*
 * Opens the menus of the battle screen, by click or by key, and switches the hero squad and the
 * performance service along with the screen. Clicks are heard for the mediator's whole life, but
 * keys and damage signals only from `OnShow` until the window hides. Click and key end in the same
 * three `Open` methods, so a change there affects both.
 */
#include "app/windows/battle/BattleScreenViewMediator.h"

#include "app/windows/battle/HeroSquadViewMediator.h"
#include "base/events/SignalBus.h"
#include "engine/assets/ContentRule.h"
#include "game/core/IPerformanceService.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "game/signals/BattleScreenSignals.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/SettingsPopupViewModel.h"
#include "ui/shop/ShopPopupViewModel.h"

namespace rooftop {

// Offers these names to content of the kind "button". They are the strings that `HandleInputEvent`
// compares, so a name changed here has to change there too.
static const ContentNames menuButtons("button", nullptr, [](const AssetLibrary&, ContentNames::Set& names) {
	names.insert({"OpenSettings", "OpenHeroes", "OpenShop"});
});

BattleScreenViewMediator::BattleScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IUINavigator& navigator, IWindowProvider& windowProvider, HeroSquadViewMediator& heroSquad,
	IPerformanceService& performance, SignalBus& signals, IInputManager& input)
	: WindowMediator("BattleScreenViewMediator"_window, windows, tracking), _navigator(navigator), _windows(windowProvider),
	  _heroSquad(heroSquad), _performance(performance), _signals(signals), _input(input)
{
	// Kept in `_clicks` and not by `WhileShown`, so that a held button can still let go after the
	// window has hidden.
	_clicks.push_back(Window.OpenSettings.Subscribe([this] { OpenSettings(); }));
	_clicks.push_back(Window.OpenSkills.Subscribe([this] { OpenSkills(); }));
	_clicks.push_back(Window.OpenCashShop.Subscribe([this] { OpenCashShop(); }));
}

void BattleScreenViewMediator::OnShow()
{
	_heroSquad.Enable();
	_performance.SetIsBattleStarted(true);
	// The number that comes with an input is ignored; only the action's name and the button's
	// state decide.
	WhileShown(_input.States().OnSetState.Subscribe(
		[this](std::string_view action, ButtonState state, float) { HandleInputEvent(action, state); }));
	WhileShown(_signals.Subscribe<ShowHitsDamageSignal>([this](const ShowHitsDamageSignal& signal) {
		HitsDamageViewModel& hits = Window.HitsDamageViewModel;
		hits.CanShow.Set(true);
		hits.MaxItemsCount.SetAndTell(signal.MaxItemsCount);
		hits.CurrentItemIndex.SetAndTell(signal.CurrentItemIndex);
		hits.DamageMultiplier.SetAndTell(signal.DamageMultiplier);
	}));
}

// Takes back the first two calls of `OnShow`. The subscriptions made there are gone already, since
// the base class drops them before it calls this.
void BattleScreenViewMediator::OnHide()
{
	_heroSquad.Disable();
	_performance.SetIsBattleStarted(false);
}

void BattleScreenViewMediator::HandleInputEvent(std::string_view action, ButtonState state)
{
	// Other states are left out, or letting go of a key could open the menu a second time.
	if (state != ButtonState::Press)
		return;
	// The key for the heroes also asks the squad whether it can switch; the click on `OpenSkills`
	// goes straight to the screen.
	if (action == "OpenSettings")
		OpenSettings();
	else if (action == "OpenHeroes" && _heroSquad.CanSwitch())
		OpenSkills();
	else if (action == "OpenShop")
		OpenCashShop();
}

void BattleScreenViewMediator::OpenSettings() { _navigator.Show<SettingsPopupViewModel>(true); }
void BattleScreenViewMediator::OpenSkills() { _navigator.Show<SkillsScreenViewModel>(); }
// The shop is asked by its own `TryShow`, not through the navigator, so whoever answers that
// command decides whether it shows.
void BattleScreenViewMediator::OpenCashShop() { _windows.GetPopup<ShopPopupViewModel>(true)->TryShow.Execute(); }

} // namespace rooftop
