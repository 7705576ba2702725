/*
 * Mutes the listed volumes of a mixer by setting each to -80, and brings them back by copying the
 * authored values.
 */
#include "game/audio/MixerSwitch.h"

#include "engine/assets/ContentRule.h"
#include "engine/assets/LiveAssets.h"
#include "engine/audio/AudioMixer.h"

namespace rooftop {

DESCRIBE(MixerSwitch, Mixer, Volumes)
RULE(MixerSwitch, Mixer, Needed())
RULE(MixerSwitch, Volumes, Names("volume of a mixer"))

void MixerSwitch::SetMuted(bool isMuted) const
{
	constexpr float Silence = -80; // decibels
	// Writes go to the live mixer and the values to restore come from the authored one, so no
	// earlier volume has to be remembered.
	for (const std::string& volume : Volumes)
		Live(Mixer).Set(volume, isMuted ? Silence : Mixer->Get(volume));
}

} // namespace rooftop
