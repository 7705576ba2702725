/*
 * Writes the frame rates and slow frame ratios of a period as one line; the second ratio and the
 * shares of time are left out.
 */
#include "game/analytics/PerformanceTrackingData.h"

#include "base/text/Format.h"

#include <cmath>

namespace rooftop {

std::string PerformanceTrackingData::ToString() const
{
	// Halves go to the even number in the default rounding mode: 0.125 gives 12.5, then 12.
	auto percent = [](float ratio) { return static_cast<int>(std::nearbyint(ratio * 100)); };
	return Format("AvgFPS = {0} SFR = {1} InBattleFps = {2} InBattleSfr = {3} FreePlayFps = {4} FreePlaySfr = {5} "
		"CinematicFps = {6} CinematicSfr = {7}", AverageFps, percent(SlowFrameRatio), InBattleFps, percent(InBattleSfr),
		FreePlayFps, percent(FreePlaySfr), CinematicFps, percent(CinematicSfr));
}

} // namespace rooftop
