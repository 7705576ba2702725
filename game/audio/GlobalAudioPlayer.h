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
	// Heard equally loud everywhere: for windows, and for what the hero himself does.
	static void PlaySFX(const SoundKey& key);

	// What others do is only heard near them.
	static void PlaySFXAtPosition(const SoundKey& key, const Vector3& position);

	// The manager calls it when it is created.
	static void SetManager(Ref<ISoundsManager> manager);
};

} // namespace rooftop
