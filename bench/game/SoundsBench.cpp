/*
 * Measures how long it takes to start sounds by their keys, beside a plain audio source that is
 * moved and restarted as often. It needs the engine and the sounds but not the started game. The
 * database is bound before the manager is instantiated, since the manager is given these services.
 */
#include "base/Log.h"
#include "base/maths/Vector3.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundsDatabase.h"
#include "game/audio/sounds/SoundsManager.h"

using namespace rooftop;

BENCH(Sounds)
{
	Engine engine;
	Log::Current().KeepLines();
	engine.Services().BindInstance(Assets::Current().Get<SoundsDatabase>("Sounds"));
	const auto manager = Assets::Current().Get<SceneObject>("SoundsManager");
	Scenes::Current().Instantiate(*manager, {.Services = &engine.Services()});
	engine.Frames(1);

	// A busy street: all eight sources of each sound are in use.
	const SoundKey keys[] = {SoundKey("punch"), SoundKey("ThugHurt"), SoundKey("step"), SoundKey("carHorn")};
	AudioSource& peer = Scenes::Current().Create("Peer").Add<AudioSource>();
	peer.Clip = std::make_shared<AudioClip>();
	Vector3 place;
	const auto play = [&] {
		// Shared with the peer and moved on by each call, so that both sides deal with a new
		// position every time.
		place.x += 0.1f;
		for (const SoundKey& key : keys)
			GlobalAudioPlayer::PlaySFXAtPosition(key, place);
	};
	const auto playPeer = [&] {
		place.x += 0.1f;
		// Four restarts, to match the four keys.
		for (int i = 0; i < 4; ++i)
		{
			peer.Object().SetPosition(place);
			peer.Play();
		}
	};
	Compare("play 4 sounds by their keys (peer: restart one source)", play, playPeer);
	Measure("play a sound that nobody has", [] { GlobalAudioPlayer::PlaySFX(SoundKey("silence")); });
}
