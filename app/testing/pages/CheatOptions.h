/*
 * Declares the page of mixed cheats, which also tells the analytics, through
 * IAnalyticsCheatOptions, whether to log events. Its services are borrowed by reference and have
 * to outlive the page and the lambdas that it hands to the menu.
 */
#pragma once

#include "app/testing/IAnalyticsCheatOptions.h"
#include "app/testing/ICheatOptions.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class ICarChaseMissionConfiguration;
class IDebugOptionsPanel;
class IDynamicObjectsCheatService;
class IFirstSessionPlayTimeTrackerCheat;
class IGameStateStorage;
class IPerformanceService;
class IPerformanceTrackingMonitor;
class IPremiumSubscriptionConfiguration;
class IViewNavigationTrackingService;

// What fits on no other page.
class CheatOptions final : public ICheatOptions, public IAnalyticsCheatOptions
{
public:
	CheatOptions(IDebugOptionsPanel& panel, IPerformanceService& performance,
		const IViewNavigationTrackingService& windows, IPerformanceTrackingMonitor& tracking,
		IDynamicObjectsCheatService& city, ICarChaseMissionConfiguration& carChase,
		IPremiumSubscriptionConfiguration& premium, IGameStateStorage& storage,
		IFirstSessionPlayTimeTrackerCheat& firstSession)
		: _panel(panel), _performance(performance), _windows(windows), _tracking(tracking), _city(city), _carChase(carChase),
		  _premium(premium), _storage(storage), _firstSession(firstSession) {}

	void ListOptions(DebugOptions& options) override;

	bool LogAnalyticsEvents() const override { return _logAnalyticsEvents; }

private:
	// Started and stopped by the auto refresh switch, which keeps its task in _refresh.
	Flow<> RefreshValues();
	int SuitcaseKillCount() const;
	// Always ends by throwing, so nothing placed after a call to it would run.
	static void TestLogLevel();

	IDebugOptionsPanel& _panel;
	IPerformanceService& _performance;
	const IViewNavigationTrackingService& _windows;
	IPerformanceTrackingMonitor& _tracking;
	IDynamicObjectsCheatService& _city;
	ICarChaseMissionConfiguration& _carChase;
	IPremiumSubscriptionConfiguration& _premium;
	IGameStateStorage& _storage;
	IFirstSessionPlayTimeTrackerCheat& _firstSession;
	// On from the start, so events are logged until a tester switches this off.
	bool _logAnalyticsEvents = true;
	int _firstSessionPlaytime = 0; // seconds
	// Both the handle for stopping the refresh loop and the state of its switch. Whoever starts
	// another loop has to stop this one first, or the old loop can no longer be reached from here.
	Task<> _refresh;
	Flows _flows;
};

} // namespace rooftop
