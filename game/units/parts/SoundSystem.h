#pragma once

#include "engine/tween/Tween.h"
#include "game/units/ISoundSystem.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

class AudioSource;
struct AudioClip;

// A sound that lasts as long as what makes it, such as a fall. It comes and goes softly.
struct SoundConfiguration
{
	Ref<rooftop::AudioSource> AudioSource;
	List<std::shared_ptr<const AudioClip>> Clips = Empty; // a random one of them plays
	float Volume = 1;
	float FadeInDelay = 0; // seconds before it fades in, and before it fades out
	Ease FadeInEase = Ease::Default;
	float FadeInDuration = 0;
	Ease FadeOutEase = Ease::Default;
	float FadeOutDuration = 0;

	DESCRIBED(SoundConfiguration)
};

class SoundSystem final : public UnitComponent, public ISoundSystem
{
public:
	// Either may be left out.
	std::optional<SoundConfiguration> FallingSound;
	std::optional<SoundConfiguration> SwingSound;

	void PlayFallingSound() override { Play(FallingSound, _falling); }
	void StopFallingSound() override { Stop(FallingSound, _falling); }
	void PlaySwingSound() override { Play(SwingSound, _swinging); }
	void StopSwingSound() override { Stop(SwingSound, _swinging); }

	DESCRIBED(SoundSystem)

private:
	static void Play(const std::optional<SoundConfiguration>& sound, Tween& fade);
	static void Stop(const std::optional<SoundConfiguration>& sound, Tween& fade);

	Tween _falling;
	Tween _swinging;
};

} // namespace rooftop
