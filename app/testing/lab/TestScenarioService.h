/*
 * Holds what one run of a scenario shares between its steps: the state it has reached and the
 * timer that cancels it. Both are single members, so they describe one run at a time.
 */
#pragma once

#include "app/testing/ITestScenarioService.h"
#include "app/testing/lab/ITestScenario.h"
#include "base/container/Container.h"
#include "engine/flow/Flows.h"

#include <string_view>

namespace rooftop {

class IHeroesSquadService;
class IPerformanceTrackingMonitor;
class IPlayerFactory;
class ITestLab;
class IUINavigator;
class SignalBus;

// Running is set only once the scenario has been found, so a number that no scenario has skips it.
enum class TestScenarioRunState
{
	NotStarted = 0,
	Running = 1,
	Completed = 2,
	Cancelled = 3,
	Failed = 4,
};
ENUM(TestScenarioRunState, NotStarted, Running, Completed, Cancelled, Failed)

// Plays the scenario that the laboratory asks for, and writes into its results what came of it and how smoothly it ran.
class TestScenarioService final : public ITestScenarioService
{
public:
	TestScenarioService(ITestLab& lab, All<ITestScenario> scenarios, IPerformanceTrackingMonitor& performance,
		IPlayerFactory& players, IHeroesSquadService& squad, IUINavigator& navigator, SignalBus& signals)
		: _lab(lab), _scenarios(std::move(scenarios)), _performance(performance), _players(players), _squad(squad),
		  _navigator(navigator), _signals(signals) {}

	bool CanRunTestScenario() const override;
	Flow<> RunTestScenario() override;

private:
	// Ends normally even if the scenario throws a std::exception, which becomes a state and a line
	// in the results.
	Flow<> HandleTestScenario(int number);
	Flow<> Run(int number);
	Flow<> CancelAfter(float seconds, CancellationSource& run);
	ITestScenario& GetScenario(int number);
	void BringHero();
	void Log(std::string_view text);

	ITestLab& _lab;
	All<ITestScenario> _scenarios;
	IPerformanceTrackingMonitor& _performance;
	IPlayerFactory& _players;
	IHeroesSquadService& _squad;
	IUINavigator& _navigator;
	SignalBus& _signals;
	TestScenarioRunState _state = TestScenarioRunState::NotStarted;
	// Runs beside the scenario instead of being awaited by it, and is a member so that
	// HandleTestScenario can stop it after Run has returned or thrown.
	Flows _timeout;
};

} // namespace rooftop
