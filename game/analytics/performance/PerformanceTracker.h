#pragma once

#include "game/analytics/PerformanceTrackingData.h"

namespace rooftop {

// What the player goes through in a frame.
enum class PlaySituation
{
	FreePlay,
	InBattle,
	Cinematic,
};

// Counts the frames of a period, and the slow ones among them.
class PerformanceTracker
{
public:
	void Start(int upperThreshold, int lowerThreshold); // from zero
	PerformanceTrackingData Stop();                     // what was counted stays until the next start

	void TrackFrame(int fps, PlaySituation situation);  // only while it is started

	PerformanceTrackingData GetPerformanceTrackingData() const;

private:
	struct Frames
	{
		int Count = 0;
		int TotalFps = 0;
		int SlowCount = 0; // below the upper threshold

		void Add(int fps, int threshold);
		int AverageFps() const { return Count == 0 ? 0 : TotalFps / Count; }
		float SlowRatio() const { return Count == 0 ? 0 : static_cast<float>(SlowCount) / static_cast<float>(Count); }
	};

	float PercentOf(const Frames& part) const;

	bool _isStarted = false;
	int _upperThreshold = 0;
	int _lowerThreshold = 0;
	Frames _all;
	Frames _situations[3];
	int _verySlowCount = 0; // below the lower threshold
};

} // namespace rooftop
