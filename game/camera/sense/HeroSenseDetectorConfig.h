#pragma once

#include "base/maths/Color.h"
#include "base/records/Describe.h"

namespace rooftop {

// How far the hero's sense reaches and how its waves look. Lengths are in metres, times in seconds.
struct HeroSenseDetectorConfig
{
	static constexpr float MinWaveWidth = 0.1f;
	static constexpr float MaxOverlayAttenuation = 20;

	float Radius = 25;
	float Duration = 1; // from the press of the button until things light up
	float HeroSenseWaveWidth = 1;
	float WaveSpeed = 25;
	float WaveRange = 25; // where a wave ends
	Color WaveColor = {1, 1, 1, 1};
	float OverlayEmission = 1;
	float EmissionRange = 5;   // over which a wave fades, before its end
	int WaveNumber = 1;        // one after another
	float LocatorDelay = 0.5f; // until the button asks for attention

	// The width as the shader needs it: the wider the wave's line, the less of it is dimmed.
	float WaveWidth() const;

	void Check() const;

	DESCRIBED(HeroSenseDetectorConfig)
};

} // namespace rooftop
