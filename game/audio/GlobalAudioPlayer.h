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
	static void PlaySFX(const SoundKey& key);
	static void PlaySFXAtPosition(const SoundKey& key, const Vector3& position);

	// The manager calls it when it is created.
	static void SetManager(Ref<ISoundsManager> manager);
};

} // namespace rooftop
