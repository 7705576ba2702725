/*
 * Describes the fields of the sound records, and lets each Key define a sound and each
 * AudioMixerGroup name a volume of a mixer.
 */
#include "game/audio/SoundsDatabase.h"

#include "engine/assets/ContentRule.h"
#include "engine/audio/AudioClip.h"

namespace rooftop {

DESCRIBE(SoundSettings, Key, BlockDuplicates, Volume, PitchRange, AudioMixerGroup, Is3D, DopplerLevel, Spread, MinDistance,
	MaxDistance, Clips)
RULE(SoundSettings, Key, Defines("sound"))
RULE(SoundSettings, AudioMixerGroup, Names("volume of a mixer"))
DESCRIBE(SoundsDatabase, Sounds)

} // namespace rooftop
