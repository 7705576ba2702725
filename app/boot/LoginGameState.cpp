/*
 * Ends the chain of start states by running either a test scenario or the ordinary login, and
 * enters no successor. A std::exception from either path is logged in TryLogin and goes no
 * further.
 */
#include "app/boot/LoginGameState.h"

#include "app/testing/ITestScenarioService.h"
#include "base/events/SignalBus.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/rules/player/ILoginService.h"
#include "studio/DevLogs.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/LoadingPopupViewModel.h"

namespace rooftop {

Flow<> LoginGameState::TryLogin()
{
	try
	{
		if (_testScenarioService.CanRunTestScenario())
			co_await RunTestScenario();
		else
			co_await Login();
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
	}
}

Flow<> LoginGameState::Login()
{
	co_await _triggeredActionsQueueController.TriggerAsync(TriggerableActionTriggerType::Login);
	// Stands between the actions and the signal: whoever hears the signal finds the login
	// registered, and actions that throw prevent both.
	_loginService.RegisterLogin();
	_signalBus.Fire(LoginCompleteSignal{});
}

Flow<> LoginGameState::RunTestScenario()
{
	auto loadingPopup = _windowProvider.GetPopup<LoadingPopupViewModel>(true);
	// Login leaves the popup alone, but this path fills the bar, waits and hides the popup before
	// the scenario begins.
	loadingPopup->UpdateProgress.Execute(1, 0, 0);
	co_await Delay(1);
	loadingPopup->Hide.Execute({});
	co_await _testScenarioService.RunTestScenario();
}

} // namespace rooftop
