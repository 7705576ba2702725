#pragma once

#include <string>

namespace rooftop {

enum class LevelPlayAction;
struct PerformanceTrackingData;

// Reports the missions of the campaign and beside it.
class ILevelAnalyticService
{
public:
	virtual ~ILevelAnalyticService() = default;

	virtual void SendLevelEvent(LevelPlayAction action, const std::string& reason,
		const PerformanceTrackingData* performance) = 0; // null where nobody measured
	virtual void SendCutsceneStartedEvent(const std::string& cutsceneId) = 0;
};

} // namespace rooftop
