#pragma once

#include "base/records/Describe.h"

#include <string>

namespace rooftop {

class AudioMixer;

// Volumes of a mixer that fall silent together, and come back as they were authored.
struct MixerSwitch
{
	std::shared_ptr<const AudioMixer> Mixer;
	List<std::string> Volumes = Empty;

	void SetMuted(bool isMuted) const;

	DESCRIBED(MixerSwitch)
};

} // namespace rooftop
