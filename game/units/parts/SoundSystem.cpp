/*
 * Fades looping or lasting sounds in and out through tweens on the volume of their source. Each
 * sound has its own tween, which both Play and Stop replace.
 */
#include "game/units/parts/SoundSystem.h"

#include "base/random/RandomUtility.h"
#include "engine/audio/AudioSource.h"

namespace rooftop {

DESCRIBE(SoundConfiguration, AudioSource, Clips, Volume, FadeInDelay, FadeInEase, FadeInDuration, FadeOutEase,
	FadeOutDuration)
DESCRIBE_DERIVED(SoundSystem, UnitComponent, FallingSound, SwingSound)

namespace {

void SetVolume(AudioSource& source, float volume) { source.Volume = volume; }

} // namespace

void SoundSystem::Play(const std::optional<SoundConfiguration>& sound, Tween& fade)
{
	if (!sound || !sound->AudioSource)
		return;
	// Ends a fade-out that may still run, or it would work against the new fade and stop the
	// source.
	fade.Kill();
	AudioSource& source = *sound->AudioSource;
	// Without clips the source keeps the one it has.
	if (!sound->Clips.IsEmpty())
		source.Clip = RandomUtility::GetRandom(sound->Clips);
	source.Volume = 0;
	source.Play();
	fade = Tween::To(source, &AudioSource::Volume, SetVolume, sound->Volume, sound->FadeInDuration)
			   .SetDelay(sound->FadeInDelay)
			   .SetEase(sound->FadeInEase);
}

void SoundSystem::Stop(const std::optional<SoundConfiguration>& sound, Tween& fade)
{
	if (!sound || !sound->AudioSource)
		return;
	fade.Kill();
	AudioSource& source = *sound->AudioSource;
	// Starts at the present volume, so a sound stopped halfway through its fade-in doesn't jump.
	fade = Tween::To(source, &AudioSource::Volume, SetVolume, 0.0f, sound->FadeOutDuration)
			   .SetDelay(sound->FadeInDelay)
			   .SetEase(sound->FadeOutEase)
			   .OnComplete([&source] { source.Stop(); });
}

} // namespace rooftop
