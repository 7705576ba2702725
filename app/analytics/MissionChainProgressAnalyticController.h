/*
 * Listens to mission signals and passes them on as level events, with a performance measurement
 * when a mission ends. Initialize makes the subscriptions, and their callbacks lead to Start, End
 * or Report. The attempt counter links these calls: it decides whether a start also begins a
 * measurement.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

#include <string>
#include <vector>

namespace rooftop {

class IAnalytics;
class ICampaignLevelProvider;
class ICurrentMissionLoopProvider;
class IGoodPerformanceDetectedEventConfiguration;
class IInternalStatsProvider;
class ILevelAnalyticService;
class IPerformanceTrackingMonitor;
class SignalBus;
// Declaring it is enough to pass it by value, because a scoped enum is an int underneath unless
// its definition says otherwise.
enum class LevelPlayAction;
struct AnalyticEventSignal;

// Reports how each mission began and ended, and measures how smoothly it ran. Who tries again after a death isn't measured
// anew.
class MissionChainProgressAnalyticController final : public IInitialize
{
public:
	MissionChainProgressAnalyticController(SignalBus& signals, IAnalytics& analytics, ILevelAnalyticService& levels,
		IPerformanceTrackingMonitor& performance, const ICurrentMissionLoopProvider& missions,
		const ICampaignLevelProvider& campaign, IInternalStatsProvider& stats,
		const IGoodPerformanceDetectedEventConfiguration& goodPerformance)
		: _signals(signals), _analytics(analytics), _levels(levels), _performance(performance), _missions(missions),
		  _campaign(campaign), _stats(stats), _goodPerformance(goodPerformance) {}

	void Initialize() override;

private:
	void Start();
	void End(LevelPlayAction action, const std::string& reason);
	void Report(const AnalyticEventSignal& event);

	// None of these services is owned here, so each must outlive the controller.
	SignalBus& _signals;
	IAnalytics& _analytics;
	ILevelAnalyticService& _levels;
	IPerformanceTrackingMonitor& _performance;
	const ICurrentMissionLoopProvider& _missions;
	const ICampaignLevelProvider& _campaign;
	IInternalStatsProvider& _stats;
	const IGoodPerformanceDetectedEventConfiguration& _goodPerformance;
	// The callbacks capture this object, so the subscriptions are kept in it and share its
	// lifetime.
	std::vector<Subscription> _listeners;
	int _attempt = 0; // since the last mission ended
};

} // namespace rooftop
