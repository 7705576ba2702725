#include "game/audio/SoundsDatabase.h"

#include "engine/audio/AudioClip.h"

namespace rooftop {

DESCRIBE(SoundSettings, Key, BlockDuplicates, Volume, PitchRange, AudioMixerGroup, Is3D, DopplerLevel, Spread, MinDistance,
	MaxDistance, Clips)
DESCRIBE(SoundsDatabase, Sounds)

} // namespace rooftop
