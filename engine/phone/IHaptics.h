#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct HapticClip;

enum class HapticPreset
{
	Selection,
	Success,
	Warning,
	Failure,
	LightImpact,
	MediumImpact,
	HeavyImpact,
};
ENUM(HapticPreset, Selection, Success, Warning, Failure, LightImpact, MediumImpact, HeavyImpact)

// Fine vibrations. Amplitudes and frequencies go from 0 to 1.
class IHaptics
{
public:
	static IHaptics& Current();
	virtual ~IHaptics() = default;

	// False if the phone has no fine vibrations. Once released they are silent, which ads ask for.
	virtual bool Initialize() = 0;
	virtual void Release() = 0;

	virtual void Play(HapticPreset preset) = 0;
	virtual void PlayEmphasis(float amplitude, float frequency) = 0;
	virtual void PlayConstant(float amplitude, float frequency, float seconds) = 0;

	// A phone that can't play clips plays the fallback.
	virtual void SetFallbackPreset(HapticPreset preset) = 0;
	virtual void Play(const HapticClip& clip) = 0;

	// Both change the clip that plays.
	virtual void SetClipLevel(float amplitude) = 0;
	virtual void SetClipFrequencyShift(float shift) = 0;
};

} // namespace rooftop
