/*
 * Turns the tunable width of a wave into the value that the shader takes, and rejects settings
 * outside the ranges that this calculation and the wave's loop rely on.
 */
#include "game/camera/sense/HeroSenseDetectorConfig.h"

#include "base/Errors.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

DESCRIBE(HeroSenseDetectorConfig, Radius, Duration, HeroSenseWaveWidth, WaveSpeed, WaveRange, WaveColor, OverlayEmission,
	EmissionRange, WaveNumber, LocatorDelay)

float HeroSenseDetectorConfig::WaveWidth() const
{
	// With the defaults the share is 0.9 / 24.9, about 0.036, which gives about 5.5. At a width of
	// 0.1 the share is 0, its logarithm is minus infinity, and the cap makes 20 of it.
	const float share = (HeroSenseWaveWidth - MinWaveWidth) / (WaveRange - MinWaveWidth);
	return std::min(std::log(share) / -0.6f, MaxOverlayAttenuation);
}

void HeroSenseDetectorConfig::Check() const
{
	if (WaveSpeed <= 0 || WaveRange <= MinWaveWidth)
		throw FormatException("A wave needs a speed above 0 and a range above 0.1, or it never ends.");
	if (HeroSenseWaveWidth < MinWaveWidth || HeroSenseWaveWidth > WaveRange)
		throw FormatException("The width of a wave lies between 0.1 and its range.");
	if (EmissionRange < 0 || EmissionRange > WaveRange)
		throw FormatException("A wave fades within its range.");
}

} // namespace rooftop
