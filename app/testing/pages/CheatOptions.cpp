/*
 * Fills several groups of the debug menu with switches and values for analytics, logging,
 * performance, city objects, car chases and subscriptions. Most options pass straight through to a
 * service, by a field or by a pair of lambdas that read and write it. The page itself keeps the
 * analytics settings and the flow that refreshes the shown values. Options that need something
 * from the scene look for it when they are used and throw if it isn't there.
 */
#include "app/testing/pages/CheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "base/Log.h"
#include "engine/flow/Waits.h"
#include "engine/scene/Scenes.h"
#include "game/analytics/IFirstSessionPlayTimeProvider.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/city/IDynamicObjectsCheatService.h"
#include "game/city/TestMissionCarController.h"
#include "game/core/IPerformanceService.h"
#include "metagame/config/missions/ICarChaseMissionConfiguration.h"
#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"
#include "metagame/contents/Rarity.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "metagame/state/SuitCaseState.h"
#include "studio/DebugConfigurations.h"
#include "studio/DevLogs.h"
#include "studio/lighting/VisualSetter.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

// Searches the current scene on each call instead of keeping a pointer, which would dangle once
// the scene is gone. Never returns null: without a car it throws, so callers can use the result
// directly.
static TestMissionCarController& TestCar()
{
	auto* car = Scenes::Current().Find<TestMissionCarController>();
	if (!car)
		throw InvalidOperationException("This scene has no route for a test car.");
	return *car;
}

static void ShowNextPalette()
{
	// Not every scene has a setter, so this is checked before Next is called.
	if (!VisualSetter::Instance())
		throw InvalidOperationException("This scene has no palettes.");
	VisualSetter::Next();
}

void CheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Analytics");
	options.Value("Log Events", _logAnalyticsEvents);
	options.Value("First Session Playtime", _firstSessionPlaytime, 0);
	// The number edited above is only a draft, and reaches the tracker when this action is used.
	options.Action("Set First Session Playtime",
		[this] { _firstSession.SetFirstSessionPlayTime(_firstSessionPlaytime); });

	options.Group("Debug Info");
	// There is no flag for this switch: it is on as long as the task of the refresh loop is
	// pending.
	options.Value(
		"Is Auto Refresh Enabled", [this] { return _refresh.IsPending(); },
		[this](bool isEnabled) {
			// Stops the old loop in either case, so switching on twice still leaves one loop. The
			// first time, the task has not been started by anyone, and Stop has to accept that.
			_refresh.Stop();
			if (isEnabled)
				_refresh = _flows.Start(RefreshValues());
		});
	options.Shown("Current View", [this] { return _windows.CurrentViewName(); });
	options.Shown("Previous View", [this] { return _windows.PreviousViewName(); });
	options.Shown("Suitcase Kill Count", [this] { return SuitcaseKillCount(); });
	options.Value(
		"LogLevel", [] { return Log::Current().FilterType(); },
		[](LogType type) { Log::Current().SetFilterType(type); });
	options.Action("Test Log Level", &TestLogLevel);

	options.Group("AvgPerformance");
	// The lambdas below capture the monitor's own property through this reference, so they don't
	// depend on a local variable after ListOptions returns. They do need the monitor to stay
	// alive.
	Property<bool>& isDisplayed = _tracking.IsPerformanceTrackingDataDisplayed;
	options.Value(
		"IsPerformanceTrackingDataDisplayed", [&isDisplayed] { return isDisplayed.Value(); },
		[&isDisplayed](bool value) { isDisplayed.Set(value); });
	options.Action("Refresh PerformanceTrackingData",
		[this] { _tracking.StartTracking(IPerformanceTrackingMonitor::CampaignMissionTracker); });

	options.Group("Dynamic objects on scene");
	options.Value("Cars Target Amount", _city.CarsTargetAmount());
	options.Value("Cars Max Amount", _city.CarsMaxAmount());
	options.Value("NPC Target Amount", _city.NPCTargetAmount());
	options.Value("NPC Max Amount", _city.NPCMaxAmount());
	options.Value("DisableSceneGrid", _city.DisableGridService());
	options.Value("DisableNPC", _city.DisableNpcUpdate());
	options.Value("DisableNPCShuffle", _city.DisableNpcShuffle());
	options.Value("DisableCar", _city.DisableCarUpdate());
	options.Value("DisableCarShuffle", _city.DisableCarShuffle());
	options.Action("Next Palette", &ShowNextPalette);

	options.Group("Error Notification");
	// Shown as on only if both flags are set. Switching on sets both, while switching off clears
	// the notification and leaves the trigger as it is. Starting with both off, on and then off
	// leaves the trigger on and the notification off.
	options.Value(
		"Is Enabled", [this] { return _panel.IsTriggerEnabled && _panel.IsErrorNotificationEnabled; },
		[this](bool isEnabled) {
			_panel.IsTriggerEnabled = _panel.IsTriggerEnabled || isEnabled;
			_panel.IsErrorNotificationEnabled = isEnabled;
		});

	options.Group("Quality Settings", 18);
	options.Value(
		"Enable Outline", [this] { return _performance.CurrentPerformanceSettings().UnitsOutline; },
		[this](bool isEnabled) {
			// Changes one field in a copy and hands the whole back, so the other settings keep
			// their values and the service learns of the change.
			PerformanceSettingsData settings = _performance.CurrentPerformanceSettings();
			settings.UnitsOutline = isEnabled;
			_performance.SetPerformanceSettings(std::move(settings));
		});

	options.Group("Car Chase Mission");
	options.Value(
		"Default Car Collider Size", [this] { return _carChase.DefaultCarTargetColliderSize(); },
		[this](float size) { _carChase.SetDefaultCarTargetColliderSize(size); });
	options.Value(
		"Mission Car Search Distance", [this] { return _carChase.MissionCarSearchDistance(); },
		[this](float distance) { _carChase.SetMissionCarSearchDistance(distance); });
	// The car is looked up when the action is used, so the page can be listed in a scene that has
	// none.
	options.Action("Start Test Car", [] { TestCar().StartMission(); });
	options.Action("Stop Test Car", [] { TestCar().StopMission(); });

	options.Group("Premium Subscription");
	options.Value(
		"Daily Reward Timer Minutes", [this] { return _premium.DailyRewardTimerMinutes(); },
		[this](float minutes) { _premium.SetDailyRewardTimerMinutes(minutes); });
}

// Tells the panel at once and then after every half second. The loop has no end of its own and
// runs until its task is stopped.
Flow<> CheatOptions::RefreshValues()
{
	for (;;)
	{
		_panel.ValuesChanged.Tell();
		co_await RealSeconds(0.5);
	}
}

int CheatOptions::SuitcaseKillCount() const
{
	// Find gives null when there is no entry for this rarity yet, which counts as no kills. Kills
	// under other rarities aren't included.
	const int* count = _storage.Get().SuitCases->KilledEnemies.Find(Rarity::Common);
	return count ? *count : 0;
}

// Writes a message of each kind. The last error isn't caught, so that testers see what the game does with such errors.
void CheatOptions::TestLogLevel()
{
	DevLogs::Log("Test Info message");
	DevLogs::LogWarning("Test Warning message");
	DevLogs::LogError("Test Error message");
	// This exception is only made and handed to the log. Nothing throws it, so the method goes on
	// to the next line.
	DevLogs::LogException(InvalidOperationException("Catched Test Exception message"));
	throw InvalidOperationException("Uncatched Test Exception message");
}

} // namespace rooftop
