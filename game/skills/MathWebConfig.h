#pragma once

#include "base/ids/PoolableElementId.h"
#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"

namespace rooftop {

// How a web line grows or falls: a wave runs along it. Seconds and metres; ranges go from x to y.
struct MathWebData
{
	Vector2 SpawnDuration;   // the farther the target, the longer; webs that fall draw one
	Vector2 SpawnDistance;
	Curve SpawnFadeFactor;   // how strong the wave is, over that time
	Vector2 WaveAmplitude;   // drawn from this range
	float WaveFrequency = 0; // metres of half a wave
	Curve WaveFrequencyFadeFactor; // how these three change along the line, from its start
	Curve WaveVerticalAmplitudeFadeFactor;
	Curve WaveHorizontalAmplitudeFadeFactor;
	float Thickness = 1;
	int PointsDensity = 0;   // points of the line for each two metres
	float Gravity = 0;       // how far its loose ends are off, for each second that it takes to vanish
	PoolableElementId ConnectWebEffect; // shown where the web sticks

	DESCRIBED(MathWebData)
};

struct MathWebConfig
{
	std::shared_ptr<const MathWebData> Spawn;
	std::shared_ptr<const MathWebData> Destroy;

	DESCRIBED(MathWebConfig)
};

} // namespace rooftop
