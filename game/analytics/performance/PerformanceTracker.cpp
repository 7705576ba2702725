/*
 * Sums up frame rates between a start and a stop, over the whole period and for each play
 * situation, and derives averages, slow ratios and shares from the sums on demand. Individual
 * frames are not kept.
 */
#include "game/analytics/performance/PerformanceTracker.h"

namespace rooftop {

void PerformanceTracker::Start(int upperThreshold, int lowerThreshold)
{
	*this = {};
	_isStarted = true;
	_upperThreshold = upperThreshold;
	_lowerThreshold = lowerThreshold;
}

PerformanceTrackingData PerformanceTracker::Stop()
{
	_isStarted = false;
	return GetPerformanceTrackingData();
}

void PerformanceTracker::Frames::Add(int fps, int threshold)
{
	++Count;
	TotalFps += fps;
	SlowCount += fps < threshold;
}

void PerformanceTracker::TrackFrame(int fps, PlaySituation situation)
{
	if (!_isStarted)
		return;
	// A frame counts as slow when strictly below a threshold. With 55 and 30, a frame at 25 is
	// slow and very slow, one at 40 only slow, one at 55 neither.
	_all.Add(fps, _upperThreshold);
	_situations[static_cast<int>(situation)].Add(fps, _upperThreshold);
	_verySlowCount += fps < _lowerThreshold;
}

PerformanceTrackingData PerformanceTracker::GetPerformanceTrackingData() const
{
	if (_all.Count == 0)
		return {};
	// The names follow the order of PlaySituation, whose values index the array; reordering the
	// enum means reordering these.
	const auto& [freePlay, inBattle, cinematic] = _situations;
	return {
		.AverageFps = _all.AverageFps(),
		.SlowFrameRatio = _all.SlowRatio(),
		.SlowFrameRatio2 = static_cast<float>(_verySlowCount) / static_cast<float>(_all.Count),
		.InBattleSfr = inBattle.SlowRatio(),
		.InBattleFps = inBattle.AverageFps(),
		.FreePlaySfr = freePlay.SlowRatio(),
		.FreePlayFps = freePlay.AverageFps(),
		.CinematicSfr = cinematic.SlowRatio(),
		.CinematicFps = cinematic.AverageFps(),
		.InBattlePercent = PercentOf(inBattle),
		.FreePlayPercent = PercentOf(freePlay),
		.CinematicPercent = PercentOf(cinematic),
	};
}

float PerformanceTracker::PercentOf(const Frames& part) const
{
	return static_cast<float>(part.Count) / static_cast<float>(_all.Count) * 100;
}

} // namespace rooftop
