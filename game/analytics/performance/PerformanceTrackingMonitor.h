/*
 * Declares the monitor that maps tracker names to trackers by their position in two parallel
 * arrays.
 */
#pragma once

#include "base/container/Hooks.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/analytics/performance/PerformanceTracker.h"

#include <array>

namespace rooftop {

class IPlayerProvider;

class PerformanceTrackingMonitor final : public IPerformanceTrackingMonitor, public ITick
{
public:
	explicit PerformanceTrackingMonitor(const IPlayerProvider& players) : _players(players) {}

	void StartTracking(const std::string& key, int targetFPSUpperThreshold, int targetFPSLowerThreshold) override;
	PerformanceTrackingData GetTracking(const std::string& key) const override;
	PerformanceTrackingData StopTracking(const std::string& key) override;

	void Tick() override;

private:
	static std::size_t IndexOf(std::string_view key); // an unknown one is an error

	PlaySituation CurrentSituation() const;

	// The position of a name here is the index of its tracker. The array below takes its size from
	// this one, so a new name gets a tracker by itself.
	static constexpr std::array Names{CampaignMissionTracker, EncounterMissionTracker, DazuCampMissionTracker,
		PortalMissionTracker, TestScenarioTracker, ArenaMissionTracker, DynamicTracker};

	// Held by reference, so the provider must outlive the monitor.
	const IPlayerProvider& _players;
	std::array<PerformanceTracker, Names.size()> _trackers;
};

} // namespace rooftop
