#pragma once

#include "base/records/Describe.h"

namespace rooftop {

enum class HapticPreset;
struct HapticEffectPreset;

// Plain buzzes, from a touch to an alarm.
enum class VibrateType
{
	Default = 1,
	Peek = 2,
	Pop = 4,
	Cancelled = 8,
	TryAgain = 16,
	Failed = 32,
};
ENUM(VibrateType, Default, Peek, Pop, Cancelled, TryAgain, Failed)

// Everything that the game lets players feel. Silent once they have switched vibration off.
class HapticPlayback
{
public:
	static bool Enabled();
	static void SetEnabled(bool isEnabled);

	static void Play(VibrateType type);
	static void Play(HapticPreset presetType);

	// The amplitude goes from 0 to 1.
	static void Play(const HapticEffectPreset& effectPreset, float amplitude);

	// For whoever tunes effects: what plays in place of a preset's own pattern.
	struct Tuning
	{
		bool PlayEmphasis = false;
		bool PlayConstant = false;
		float ConstantDuration = 0; // seconds
		float FrequencyShift = 0;   // of every clip
	};
	static Tuning& CurrentTuning();
};

} // namespace rooftop
