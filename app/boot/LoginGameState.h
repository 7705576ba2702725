/*
 * A step of the start that runs as a coroutine and takes one of two paths, login or test scenario.
 * Its Enter can return while the chosen path is still waiting.
 */
#pragma once

#include "app/boot/AbstractGameState.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class ILoginService;
class ITestScenarioService;
class ITriggerableActionsQueueController;
class IWindowProvider;
class SignalBus;

// The player is in: whoever hears it takes over from here, and this state stays to the end.
class LoginGameState final : public AbstractGameState
{
public:
	LoginGameState(ILoginService& loginService, ITriggerableActionsQueueController& triggeredActionsQueueController,
		ITestScenarioService& testScenarioService, IWindowProvider& windowProvider, SignalBus& signalBus,
		GameStateMachine& stateMachine)
		: AbstractGameState(stateMachine), _loginService(loginService),
		  _triggeredActionsQueueController(triggeredActionsQueueController),
		  _testScenarioService(testScenarioService), _windowProvider(windowProvider), _signalBus(signalBus) {}

	void Enter() override { _flows.Start(TryLogin()); }
	// There is nothing to log or to move on the loading bar here, unlike in the states before it.
	void Exit() override {}

private:
	// Wraps both paths in one catch, so neither Login nor RunTestScenario handles errors itself.
	Flow<> TryLogin();
	Flow<> Login();
	// Doesn't register a login or fire LoginCompleteSignal, so listeners of that signal aren't
	// called by this path.
	Flow<> RunTestScenario();

	ILoginService& _loginService;
	ITriggerableActionsQueueController& _triggeredActionsQueueController;
	ITestScenarioService& _testScenarioService;
	IWindowProvider& _windowProvider;
	SignalBus& _signalBus;
	Flows _flows;
};

} // namespace rooftop
