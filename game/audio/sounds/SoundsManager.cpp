/*
 * Keeps one SoundController for each key of the database and passes requests on to it. WhenCreated
 * builds the controllers and registers the manager with GlobalAudioPlayer, so Construct must have
 * set the database before. WhenStarted reads the stored choice; until then requests are dropped,
 * because _isSoundEnabled starts false.
 */
#include "game/audio/sounds/SoundsManager.h"

#include "base/container/Container.h"
#include "base/maths/Vector3.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundsDatabase.h"
#include "game/core/TryTo.h"

namespace rooftop {

DESCRIBE_DERIVED(SoundsManager, Component, Sounds)

namespace {
constexpr std::string_view SoundsKey = "Sounds";
}

void SoundsManager::WhenCreated()
{
	// try_emplace leaves an existing key alone, which is why the first of several settings with
	// the same key counts.
	for (const SoundSettings& settings : _database->Sounds)
		_sounds.try_emplace(settings.Key, settings, Object());
	GlobalAudioPlayer::SetManager(*this);
}

// Calls Apply and not SetEnabled, so starting reads the choice without storing it.
void SoundsManager::WhenStarted() { Apply(Preferences::Current().Encrypted.GetBool(SoundsKey, true)); }

void SoundsManager::SetEnabled(bool isEnabled)
{
	Preferences::Current().Encrypted.SetBool(SoundsKey, isEnabled);
	Apply(isEnabled);
}

void SoundsManager::Apply(bool isEnabled)
{
	_isSoundEnabled = isEnabled;
	Sounds.SetMuted(!isEnabled);
}

void SoundsManager::Play(const SoundKey& key) { PlayFrom(key, nullptr); }
void SoundsManager::Play(const SoundKey& key, const Vector3& position) { PlayFrom(key, &position); }

// Whoever strikes or falls goes on, even if that can't be heard.
void SoundsManager::PlayFrom(const SoundKey& key, const Vector3* position)
{
	// While sounds are off, a known key is treated like an unknown one, and nothing is played.
	const auto sound = _isSoundEnabled ? _sounds.find(key) : _sounds.end();
	if (sound != _sounds.end())
		TryTo("play a sound", [&] { sound->second.Play(position); });
}

void SoundsManager::StopAll()
{
	for (auto& [_, sound] : _sounds)
		sound.Stop();
}

} // namespace rooftop
