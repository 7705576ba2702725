#pragma once

#include "base/maths/Vector2.h"
#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"
#include "game/audio/SoundKey.h"

namespace rooftop {

class AudioSource;
struct AudioClip;

// Plays one of its clips when it starts, or again and again with pauses, and never the same one twice in a row. Times are in
// seconds: each is shorter by up to its `min...` or longer by up to its `max...`.
class SoundsRandomContainer : public Component
{
public:
	bool isLooping = false;
	List<std::shared_ptr<const AudioClip>> RandomClips = Empty;
	float RandomTime = 1; // between two clips, of real time
	float minRandomTime = 0;
	float maxRandomTime = 0;
	float minVolume = 1;
	float maxVolume = 1;
	float minPitch = 1;
	float maxPitch = 1;
	float PreDelay = 0;   // before each clip
	float minPreDelay = 0;
	float maxPreDelay = 0;

	void WhenCreated() override;
	void WhenStarted() override;

	DESCRIBED(SoundsRandomContainer)

private:
	Flow<> PlayAgainAndAgain();
	void PlayRandomSound();

	AudioSource* _source = nullptr;
	int _lastIndex = 0;
};

// Plays one of its clips with the AudioSource beside it when it starts.
class PlaySound : public Component
{
public:
	List<std::shared_ptr<const AudioClip>> audioClips = Empty;
	bool loop = false;
	Vector2 pitchRange{1, 1};

	void WhenStarted() override;

	DESCRIBED(PlaySound)
};

// Plays a sound of the game where its object stands when it starts.
class PlaySFXOnStart : public Component
{
public:
	SoundKey sfx;

	void WhenStarted() override;

	DESCRIBED(PlaySFXOnStart)
};

} // namespace rooftop
