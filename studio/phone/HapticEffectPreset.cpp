/*
 * Describes both preset types, so that documents can fill them by member name.
 */
#include "studio/phone/HapticEffectPreset.h"

namespace rooftop {

DESCRIBE(HapticEffectPlatformPreset, IsEnabled, HapticClip, HapticPreset)
DESCRIBE(HapticEffectPreset, IsEnabled, AndroidPreset, IosPreset)

} // namespace rooftop
