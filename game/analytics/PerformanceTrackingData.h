#pragma once

#include <string>

namespace rooftop {

// How smoothly a period ran. Ratios are from 0 to 1.
struct PerformanceTrackingData
{
	int AverageFps = 0;
	float SlowFrameRatio = 0;  // below the upper threshold
	float SlowFrameRatio2 = 0; // below the lower one
	float InBattleSfr = 0;
	int InBattleFps = 0;
	float FreePlaySfr = 0;
	int FreePlayFps = 0;
	float CinematicSfr = 0;
	int CinematicFps = 0;
	float InBattlePercent = 0;
	float FreePlayPercent = 0;
	float CinematicPercent = 0;

	std::string ToString() const;
};

} // namespace rooftop
