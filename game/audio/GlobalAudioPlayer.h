#pragma once

#include "base/Ref.h"

namespace rooftop {

class ISoundsManager;
struct SoundKey;
struct Vector3;

// Short sounds, from anywhere in the game. Silent while there is no sounds manager.
class GlobalAudioPlayer
{
public:
	// Heard equally loud everywhere: for windows, what the hero himself does, and what explodes near its target.
	static void PlaySFX(const SoundKey& key);

	// Only heard near there: for whatever else others do.
	static void PlaySFXAtPosition(const SoundKey& key, const Vector3& position);

	// The manager calls it when it is created.
	static void SetManager(Ref<ISoundsManager> manager);
};

} // namespace rooftop
