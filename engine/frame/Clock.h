#pragma once

#include <chrono>
#include <cstdint>
#include <optional>

namespace rooftop {

// The clocks of the frame loop. Scaled time stands still at time scale 0, unscaled time never does.
class Clock
{
public:
	// The current frame's length. During a physics step the scaled one is the fixed step.
	float DeltaTime() const { return _deltaTime; }
	float UnscaledDeltaTime() const { return _unscaledDeltaTime; }

	float FixedDeltaTime() const { return _fixedDeltaTime; }
	void SetFixedDeltaTime(float seconds);

	// Seconds since the start, as the current frame sees them.
	double Time() const { return _time; }
	double UnscaledTime() const { return _unscaledTime; }

	// Seconds since the start as they run on within a frame.
	double RealTime() const;

	// From now on real time moves with the frames alone: for tests and replays.
	void SetRealTime(double seconds) { _setRealTime = seconds; }

	// A new time scale holds from the next frame on.
	float TimeScale() const { return _timeScale; }
	void SetTimeScale(float scale);

	std::int64_t FrameCount() const { return _frameCount; }

	// Frames a second, over the last few of them; 0 where frames take no time.
	float FrameRate() const;

private:
	friend class FrameLoop;

	void BeginFrame(float seconds);

	float _deltaTime = 0;
	float _unscaledDeltaTime = 0;
	double _frameLength = 0; // on average
	float _fixedDeltaTime = 0.02f;
	float _timeScale = 1;
	double _time = 0;
	double _unscaledTime = 0;
	std::int64_t _frameCount = 0;
	std::chrono::steady_clock::time_point _start = std::chrono::steady_clock::now();
	std::optional<double> _setRealTime;
};

} // namespace rooftop
