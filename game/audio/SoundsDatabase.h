#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "game/audio/SoundKey.h"

#include <memory>
#include <string>

namespace rooftop {

struct AudioClip;

// A short sound. Each time one of its clips is heard.
struct SoundSettings
{
	SoundKey Key;
	bool BlockDuplicates = false; // if true, it isn't played again while it can still be heard
	float Volume = 1;
	Vector2 PitchRange{1, 1};
	std::string AudioMixerGroup;
	bool Is3D = false;            // comes from a place; what follows is only for those
	float DopplerLevel = 0;
	float Spread = 0;             // degrees
	float MinDistance = 0;        // of full volume
	float MaxDistance = 0;
	List<std::shared_ptr<const AudioClip>> Clips = Empty;

	DESCRIBED(SoundSettings)
};

// All that the game plays by a key. Of several with the same key the first one is played.
struct SoundsDatabase
{
	List<SoundSettings> Sounds = Empty;

	DESCRIBED(SoundsDatabase)
};

} // namespace rooftop
