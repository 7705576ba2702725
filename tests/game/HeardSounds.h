#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/ISoundsManager.h"
#include "game/audio/SoundKey.h"

#include <string>
#include <vector>

namespace rooftop {

// Writes down which short sounds are played, instead of playing them.
struct HeardSounds final : ISoundsManager, Referable
{
	HeardSounds() { GlobalAudioPlayer::SetManager(*this); }

	bool Enabled() const override { return true; }
	void SetEnabled(bool) override {}
	void Mute() override {}
	void UnMute() override {}
	void Play(const SoundKey& key) override { Keys.emplace_back(key.View()); }
	void Play(const SoundKey& key, const Vector3& position) override
	{
		Play(key);
		Place = position;
	}
	void StopAll() override {}

	std::vector<std::string> Keys;
	Vector3 Place; // of the last one that came from somewhere
};

} // namespace rooftop
