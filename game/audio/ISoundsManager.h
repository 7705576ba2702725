#pragma once

#include "game/audio/SoundKey.h"

namespace rooftop {

struct Vector3;

// All short sounds. A name without a sound plays nothing, and neither does any other while the player wants no sounds.
class ISoundsManager
{
public:
	virtual ~ISoundsManager() = default;

	// The player's choice, which is kept.
	virtual bool Enabled() const = 0;
	virtual void SetEnabled(bool isEnabled) = 0;

	// For a while, whatever the choice is.
	virtual void Mute() = 0;
	virtual void UnMute() = 0;

	virtual void Play(const SoundKey& key) = 0;
	virtual void Play(const SoundKey& key, const Vector3& position) = 0;
	virtual void StopAll() = 0;
};

} // namespace rooftop
