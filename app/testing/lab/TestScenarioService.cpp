/*
 * Takes one requested scenario from its number to its report. RunTestScenario reads the number,
 * HandleTestScenario turns the way the run ends into a state and log lines, and Run sets up
 * timeout, tracking and hero before it hands over to the scenario. Tracking starts in Run but
 * stops in HandleTestScenario, since that goes on after a failure or a timeout, too.
 */
#include "app/testing/lab/TestScenarioService.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/phone/ITestLab.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/flow/IPlayerFactory.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "studio/DevLogs.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

bool TestScenarioService::CanRunTestScenario() const { return _lab.RequestedScenario().has_value(); }

Flow<> TestScenarioService::RunTestScenario()
{
	// Asks the laboratory anew instead of relying on an earlier CanRunTestScenario. Without a
	// number it throws outside HandleTestScenario, so no report is written.
	const std::optional<int> number = _lab.RequestedScenario();
	if (!number)
		throw InvalidOperationException("Can't run test scenario now.");
	co_await HandleTestScenario(*number);
}

// The laboratory gets its report whatever happens.
Flow<> TestScenarioService::HandleTestScenario(int number)
{
	Log(Format("Handling test scenario {0}", number));
	_state = TestScenarioRunState::NotStarted;
	try
	{
		co_await Run(number);
		_state = TestScenarioRunState::Completed;
	}
	catch (const CancelledException&)
	{
		// Caught apart from other errors, so that running out of time has a state of its own and
		// isn't logged as an exception.
		_state = TestScenarioRunState::Cancelled;
		Log(Format("Test scenario {0} was cancelled by timeout", number));
	}
	catch (const std::exception& error)
	{
		_state = TestScenarioRunState::Failed;
		DevLogs::LogException(error);
		_lab.AppendToResults(Format("[TestScenarioService] [Exception] Message: {0} InnerException.Message: \r\n", error.what()));
	}
	// The timer refers to a CancellationSource that lived in Run and is gone by now, so it must be
	// stopped before it can wake.
	_timeout.Stop();
	Log(Format("Test scenario {0} finished with status {1}", number, _state));
	const PerformanceTrackingData performance = _performance.StopTracking(IPerformanceTrackingMonitor::TestScenarioTracker);
	Log(Format("Performance data for test scenario {0}: {1}", number, performance));
	// Comes last, after the state and the performance data have gone into the results.
	_lab.Complete();
}

Flow<> TestScenarioService::Run(int number)
{
	CancellationSource run;
	// Looked up before the timer and the tracking start, so an unknown number throws with neither
	// begun by this run.
	ITestScenario& scenario = GetScenario(number);
	// Scenarios 1 and 3 get 130 seconds; scenario 2 has a timeout of 0, so no timer starts for it.
	if (scenario.Timeout() > 0)
		_timeout.Start(CancelAfter(scenario.Timeout(), run));
	Log(Format("Running test scenario {0}", number));
	_state = TestScenarioRunState::Running;
	// Starts before the hero is brought, so the cost of bringing him is measured, too.
	_performance.StartTracking(IPerformanceTrackingMonitor::TestScenarioTracker);
	BringHero();
	co_await scenario.Run(run.Token());
}

Flow<> TestScenarioService::CancelAfter(float seconds, CancellationSource& run)
{
	co_await RealDelay(seconds);
	run.Cancel();
}

ITestScenario& TestScenarioService::GetScenario(int number)
{
	// The first match wins, so a second scenario with the same number would never be run.
	for (ITestScenario& scenario : _scenarios)
		if (scenario.UniqueNumber() == number)
			return scenario;
	throw InvalidOperationException(Format("Can't find test scenario with number {0}", number));
}

// Nobody logs in during a test, so the hero must be brought here.
void TestScenarioService::BringHero()
{
	_players.SpawnPlayer(_squad.SelectedMember());
	_signals.Tell(PrepareCameraSignal{});
	_navigator.Show<BattleScreenViewModel>();
}

void TestScenarioService::Log(std::string_view text)
{
	const std::string line = Format("[TestScenarioService] {0}", text);
	DevLogs::Log(line);
	_lab.AppendToResults(line + "\r\n");
}

} // namespace rooftop
