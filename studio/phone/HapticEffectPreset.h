#pragma once

#include "engine/phone/HapticClip.h"
#include "engine/phone/IHaptics.h"

namespace rooftop {

// What a phone plays: the clip, or the preset where there is no clip or the phone can't play it.
struct HapticEffectPlatformPreset
{
	bool IsEnabled = false;
	std::shared_ptr<const rooftop::HapticClip> HapticClip;
	rooftop::HapticPreset HapticPreset = HapticPreset::Selection;

	DESCRIBED(HapticEffectPlatformPreset)
};

struct HapticEffectPreset
{
	bool IsEnabled = false;
	HapticEffectPlatformPreset AndroidPreset;
	HapticEffectPlatformPreset IosPreset;

	DESCRIBED(HapticEffectPreset)
};

} // namespace rooftop
