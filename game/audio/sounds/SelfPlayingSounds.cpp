/*
 * Plays sounds from components as soon as they start, without anyone asking. SoundsRandomContainer
 * draws a clip, volume, pitch and delay, either once or in an endless flow. PlaySound draws one
 * clip and a pitch, and PlaySFXOnStart hands a key and a position to GlobalAudioPlayer. The first
 * two use the AudioSource on their own object and add one if there is none.
 */
#include "game/audio/sounds/SelfPlayingSounds.h"

#include "base/Log.h"
#include "base/random/Random.h"
#include "engine/audio/AudioSource.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"

namespace rooftop {

DESCRIBE_DERIVED(SoundsRandomContainer, Component, isLooping, RandomClips, RandomTime, minRandomTime, maxRandomTime,
	minVolume, maxVolume, minPitch, maxPitch, PreDelay, minPreDelay, maxPreDelay)
DESCRIBE_DERIVED(PlaySound, Component, audioClips, loop, pitchRange)
DESCRIBE_DERIVED(PlaySFXOnStart, Component, sfx)

void SoundsRandomContainer::WhenCreated() { _source = &Object().FindOrAdd<AudioSource>(); }

void SoundsRandomContainer::WhenStarted()
{
	if (isLooping)
		Flows().Start(PlayAgainAndAgain());
	else
		PlayRandomSound();
}

Flow<> SoundsRandomContainer::PlayAgainAndAgain()
{
	while (true)
	{
		PlayRandomSound();
		// With RandomTime 5, minRandomTime 1 and maxRandomTime 2 the pause lies between 4 and 7
		// seconds. It counts from the call to Play, so the delay and length of the clip are part
		// of it.
		co_await RealSeconds(Random::OfEngine().NextFloat(RandomTime - minRandomTime, RandomTime + maxRandomTime));
	}
}

void SoundsRandomContainer::PlayRandomSound()
{
	const int count = RandomClips.Count();
	if (count == 0)
		return;
	Random& chance = Random::OfEngine();
	// Steps on by 1 to count - 1 places and wraps around: with 4 clips and last index 2, a step of
	// 3 gives 5 % 4 = 1, and no step leads back to 2. A single clip keeps index 0.
	if (count > 1)
		_lastIndex = (_lastIndex + chance.Next(1, count)) % count; // any but the last one
	_source->Volume = chance.NextFloat(minVolume, maxVolume);
	_source->Pitch = chance.NextFloat(minPitch, maxPitch);
	_source->Clip = RandomClips[_lastIndex];
	// The lower end falls below zero when minPreDelay is greater than PreDelay, so the delay is
	// cut off at 0.
	_source->Play(std::max(0.0f, chance.NextFloat(PreDelay - minPreDelay, PreDelay + maxPreDelay)));
}

void PlaySound::WhenStarted()
{
	auto& source = Object().FindOrAdd<AudioSource>();
	// This is only reported; the sound is still played below.
	if (source.PlaysWhenEnabled)
		Log::Current().Write(LogType::Error,
			"PlaySound plays its sound by itself: switch off PlaysWhenEnabled of the AudioSource beside it.", Object().Path());
	if (audioClips.IsEmpty())
		return;
	Random& chance = Random::OfEngine();
	source.Clip = audioClips[chance.Next(0, audioClips.Count())];
	source.IsLooping = loop;
	source.Pitch = chance.NextFloat(pitchRange.x, pitchRange.y);
	source.Play();
}

void PlaySFXOnStart::WhenStarted() { GlobalAudioPlayer::PlaySFXAtPosition(sfx, Object().Position()); }

} // namespace rooftop
