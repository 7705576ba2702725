/*
 * Passes sounds to a manager kept in the current context, and drops them while there is none.
 */
#include "game/audio/GlobalAudioPlayer.h"

#include "base/Context.h"
#include "game/audio/ISoundsManager.h"

namespace rooftop {

namespace {

struct Sounds
{
	Ref<ISoundsManager> Manager;
};

// Looked up on each call, so a manager set later is used from the next sound on.
ISoundsManager* Manager() { return Context::Current().Get<Sounds>().Manager.Get(); }

} // namespace

void GlobalAudioPlayer::PlaySFX(const SoundKey& key)
{
	if (ISoundsManager* manager = Manager())
		manager->Play(key);
}

void GlobalAudioPlayer::PlaySFXAtPosition(const SoundKey& key, const Vector3& position)
{
	if (ISoundsManager* manager = Manager())
		manager->Play(key, position);
}

void GlobalAudioPlayer::SetManager(Ref<ISoundsManager> manager)
{
	Context::Current().Get<Sounds>().Manager = std::move(manager);
}

} // namespace rooftop
