#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/BattleScreenViewModel.h"

#include <string_view>

namespace rooftop {

class HeroSquadViewMediator;
class IInputManager;
class IPerformanceService;
class IUINavigator;
class IWindowProvider;
class SignalBus;
enum class ButtonState;

// The screen of play, and the menus that its buttons and keys open. What else stands on it are parts with
// mediators of their own, see `WindowPart`.
class BattleScreenViewMediator final : public WindowMediator<BattleScreenViewModel>
{
public:
	BattleScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IUINavigator& navigator, IWindowProvider& windowProvider, HeroSquadViewMediator& heroSquad,
		IPerformanceService& performance, SignalBus& signals, IInputManager& input);

protected:
	void OnShow() override;
	void OnHide() override;

private:
	void HandleInputEvent(std::string_view action, ButtonState state);
	void OpenSettings();
	void OpenSkills();
	void OpenCashShop();

	IUINavigator& _navigator;
	IWindowProvider& _windows;
	HeroSquadViewMediator& _heroSquad;
	IPerformanceService& _performance;
	SignalBus& _signals;
	IInputManager& _input;
	std::vector<Subscription> _clicks;
};

} // namespace rooftop
