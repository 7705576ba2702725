#pragma once

#include "base/events/Property.h"
#include "game/analytics/PerformanceTrackingData.h"

namespace rooftop {

// Measures the frame rates of several periods at once, each under its name.
class IPerformanceTrackingMonitor
{
public:
	static constexpr const char* CampaignMissionTracker = "CampaignMissionTracker";
	static constexpr const char* EncounterMissionTracker = "EncounterMissionTracker";
	static constexpr const char* DazuCampMissionTracker = "DazuCampMissionTracker";
	static constexpr const char* PortalMissionTracker = "PortalMissionTracker";
	static constexpr const char* TestScenarioTracker = "TestScenarioTracker";
	static constexpr const char* ArenaMissionTracker = "ArenaMissionTracker";
	static constexpr const char* DynamicTracker = "DynamicTracker";

	virtual ~IPerformanceTrackingMonitor() = default;

	Property<bool> IsPerformanceTrackingDataDisplayed;

	// Begins a period, also one that runs already. The thresholds are frame rates, by default those of missions.
	virtual void StartTracking(const std::string& key, int targetFPSUpperThreshold = 30, int targetFPSLowerThreshold = 26) = 0;
	virtual PerformanceTrackingData GetTracking(const std::string& key) const = 0;
	virtual PerformanceTrackingData StopTracking(const std::string& key) = 0;
};

} // namespace rooftop
