#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Where a sound comes from. It plays on real time, whatever the game's time does.
class AudioSource : public Component
{
public:
	std::shared_ptr<const AudioClip> Clip;
	std::string Output;     // the mixer's group that it goes through
	bool PlaysWhenEnabled = false;
	bool IsLooping = false;
	float Volume = 1;
	float Pitch = 1;
	float SpatialBlend = 0; // 0 is the same everywhere, 1 comes from the object's place
	float DopplerLevel = 1;
	float Spread = 0;       // degrees
	float MinDistance = 1;  // up to here it has its full volume
	float MaxDistance = 500;

	// Plays the clip from its beginning, after so many seconds. Without a clip, or disabled, it stays silent.
	void Play(float delay = 0);
	void Stop() { _isStarted = false; }

	// True until the clip's end, also during the delay.
	bool IsPlaying() const;

	void WhenEnabled() override;
	void WhenDisabled() override { Stop(); }

	DESCRIBED(AudioSource)

private:
	bool _isStarted = false;
	double _endTime = 0;
};

} // namespace rooftop
