/*
 * Registers the fields of the four concrete preset types, each under its alias from the header.
 */
#include "studio/effects/SkinnedPreset.h"

namespace rooftop {

DESCRIBE(EffectPresetBySkin, CharacterSkinId, Preset)
DESCRIBE(SkinnedEffectPreset, DefaultPreset, PresetsBySkin)
DESCRIBE(PoolableElementPresetBySkin, CharacterSkinId, Preset)
DESCRIBE(SkinnedPoolableElementPreset, DefaultPreset, PresetsBySkin)

} // namespace rooftop
