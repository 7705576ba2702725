/*
 * Plays vibrations of three sorts: plain buzzes by length, system presets, and effects that may
 * bring their own clip. Each path first asks the player's saved switch. For effects, the shared
 * tuning comes before what the preset itself holds.
 */
#include "studio/phone/HapticPlayback.h"

#include "base/Context.h"
#include "engine/phone/IVibrator.h"
#include "engine/preferences/Preferences.h"
#include "studio/phone/HapticEffectPreset.h"

namespace rooftop {

namespace {

constexpr std::string_view VibroKey = "Vibro";

int MillisecondsOf(VibrateType type)
{
	switch (type)
	{
		case VibrateType::Default: return 250;
		case VibrateType::Peek: return 10;
		case VibrateType::Pop: return 20;
		case VibrateType::Cancelled: return 100;
		case VibrateType::TryAgain: return 200;
		case VibrateType::Failed: return 300;
	}
	// The types are bits, so Peek and Pop together make 6, which matches no case. Play() then
	// stays still.
	return 0; // several types at once
}

} // namespace

// A reference to the context's one instance, so a change counts from the next effect on.
HapticPlayback::Tuning& HapticPlayback::CurrentTuning() { return Context::Current().Get<Tuning>(); }

// Vibration is on until the player has switched it off.
bool HapticPlayback::Enabled() { return Preferences::Current().Encrypted.GetBool(VibroKey, true); }

void HapticPlayback::SetEnabled(bool isEnabled)
{
	Preferences::Current().Encrypted.SetBool(VibroKey, isEnabled);
}

void HapticPlayback::Play(VibrateType type)
{
	const int milliseconds = MillisecondsOf(type);
	if (Enabled() && milliseconds > 0)
		IVibrator::Current().Vibrate(milliseconds);
}

void HapticPlayback::Play(HapticPreset presetType)
{
	if (Enabled())
		IHaptics::Current().Play(presetType);
}

void HapticPlayback::Play(const HapticEffectPreset& effectPreset, float amplitude)
{
	const HapticEffectPlatformPreset& preset = effectPreset.AndroidPreset;
	// All three switches must be on: the player's, the effect's and the platform's.
	if (!Enabled() || !effectPreset.IsEnabled || !preset.IsEnabled)
		return;

	constexpr float frequency = 1;
	const Tuning& tuning = CurrentTuning();
	IHaptics& haptics = IHaptics::Current();
	// Emphasis wins if both tuning flags are set, and either of them keeps the clip from playing.
	if (tuning.PlayEmphasis)
		haptics.PlayEmphasis(amplitude, frequency);
	else if (tuning.PlayConstant)
		haptics.PlayConstant(amplitude, frequency, tuning.ConstantDuration);
	else if (preset.HapticClip)
	{
		// Set before the clip plays, so that it's in place if the phone can't play clips.
		haptics.SetFallbackPreset(preset.HapticPreset);
		haptics.Play(*preset.HapticClip);
	}
	else
		haptics.Play(preset.HapticPreset);

	if (haptics.Initialize())
	{
		haptics.SetClipLevel(amplitude);
		haptics.SetClipFrequencyShift(tuning.FrequencyShift);
	}
}

} // namespace rooftop
