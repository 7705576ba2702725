#pragma once

#include "base/events/Subscription.h"
#include "game/analytics/PerformanceTrackingData.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class IAnalytics;
class IArenaMissionInfoProvider;
class IArenaSetProvider;
class IPerformanceTrackingMonitor;
class IWindowProvider;
class SignalBus;

// Tells the studio how the player's stay in an arena went, stage by stage.
class ArenaAnalyticsService final : public INeedInitialize
{
public:
	ArenaAnalyticsService(SignalBus& signals, IAnalytics& analytics, const IArenaSetProvider& arenas,
		IPerformanceTrackingMonitor& performance, const IArenaMissionInfoProvider& missions, IWindowProvider& windows)
		: _signals(signals), _analytics(analytics), _arenas(arenas), _performance(performance), _missions(missions),
		  _windows(windows) {}

	void Initialize() override;

private:
	int StageNumber() const; // of the mission that is played, or comes next
	int Duration() const;    // in milliseconds, but of whole seconds
	float SubStage() const;  // how much of the enemies' health is gone
	PerformanceTrackingData StopTracking();

	SignalBus& _signals;
	IAnalytics& _analytics;
	const IArenaSetProvider& _arenas;
	IPerformanceTrackingMonitor& _performance;
	const IArenaMissionInfoProvider& _missions;
	IWindowProvider& _windows;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
