/*
 * Plays sounds by key, and keeps the player's choice apart from a passing mute. Both act on the
 * same mixer volumes, but only the choice changes _isSoundEnabled, the flag that decides whether a
 * sound is started at all.
 */
#pragma once

#include "engine/scene/Component.h"
#include "game/audio/ISoundsManager.h"
#include "game/audio/MixerSwitch.h"
#include "game/audio/sounds/SoundController.h"

#include <unordered_map>

namespace rooftop {

struct SoundsDatabase;

// Silent until the first frame has begun.
class SoundsManager final : public Component, public ISoundsManager
{
public:
	MixerSwitch Sounds; // what the player's choice mutes

	void Construct(const SoundsDatabase& database) { _database = &database; }
	void WhenCreated() override;
	void WhenStarted() override;

	bool Enabled() const override { return _isSoundEnabled; }
	void SetEnabled(bool isEnabled) override;
	// Leaves the flag alone, so Enabled() answers as before and sounds still start while they are
	// muted.
	void Mute() override { Sounds.SetMuted(true); }
	void UnMute() override { Sounds.SetMuted(false); }
	void Play(const SoundKey& key) override;
	void Play(const SoundKey& key, const Vector3& position) override;
	void StopAll() override;

	DESCRIBED(SoundsManager)

private:
	void Apply(bool isEnabled);
	void PlayFrom(const SoundKey& key, const Vector3* position);

	// Not owned. The controllers in _sounds keep references to its settings, so it must outlive
	// them.
	const SoundsDatabase* _database = nullptr;
	std::unordered_map<SoundKey, SoundController> _sounds;
	bool _isSoundEnabled = false;
};

} // namespace rooftop
