/*
 * Stands in for the phone's haptics: effects are noted with their values and nothing vibrates. No
 * call depends on an earlier one, so effects are noted even without `Initialize`.
 */
#pragma once

#include "engine/phone/HapticClip.h"
#include "engine/phone/IHaptics.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class HapticsStandIn final : public IHaptics, public StandIn
{
public:
	static HapticsStandIn& Current() { return Context::Current().Get<HapticsStandIn>(); }

	bool Initialize() override
	{
		Note("Initialize");
		// The attempt is noted even when it is told to fail.
		return !Fails;
	}
	void Release() override { Note("Release"); }

	void Play(HapticPreset preset) override { Note("Play {0}", NameOf(preset)); }
	void PlayEmphasis(float amplitude, float frequency) override { Note("PlayEmphasis {0} {1}", amplitude, frequency); }
	void PlayConstant(float amplitude, float frequency, float seconds) override
	{
		Note("PlayConstant {0} {1} {2}", amplitude, frequency, seconds);
	}

	void SetFallbackPreset(HapticPreset preset) override { Note("SetFallbackPreset {0}", NameOf(preset)); }
	// Presets and clips are noted alike, so a clip that shares its name with a preset leaves the
	// same note.
	void Play(const HapticClip& clip) override { Note("Play {0}", clip.Name); }
	void SetClipLevel(float amplitude) override { Note("SetClipLevel {0}", amplitude); }
	void SetClipFrequencyShift(float shift) override { Note("SetClipFrequencyShift {0}", shift); }
};

} // namespace rooftop
