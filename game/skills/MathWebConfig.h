#pragma once

#include "base/ids/PoolableElementId.h"
#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"

namespace rooftop {

// How a web line grows or falls: a wave runs along it. Seconds and metres; ranges go from x to y.
struct MathWebData
{
	Vector2 SpawnDuration;   // by the distance, or any of it for one that falls
	Vector2 SpawnDistance;
	Curve SpawnFadeFactor;   // of the wave, over that time
	Vector2 WaveAmplitude;   // any of it
	float WaveFrequency = 0; // metres of half a wave
	Curve WaveFrequencyFadeFactor; // these along the line, from its start
	Curve WaveVerticalAmplitudeFadeFactor;
	Curve WaveHorizontalAmplitudeFadeFactor;
	float Thickness = 1;
	int PointsDensity = 0;   // for each two metres
	float Gravity = 0;       // how far its loose ends are off, for each second that it takes to vanish
	PoolableElementId ConnectWebEffect; // where it sticks

	DESCRIBED(MathWebData)
};

struct MathWebConfig
{
	std::shared_ptr<const MathWebData> Spawn;
	std::shared_ptr<const MathWebData> Destroy;

	DESCRIBED(MathWebConfig)
};

} // namespace rooftop
