/*
 * Plays one sound through a small pool of AudioSources. Play draws a clip and a pitch each time,
 * while volume, mixer group and distances are set once, when a source is made. TakeSource prefers
 * a free source, then makes a new one while there are fewer than MaxSourcesCount, and at last
 * takes the oldest.
 */
#include "game/audio/sounds/SoundController.h"

#include "base/random/Random.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/Scenes.h"
#include "game/audio/SoundsDatabase.h"

#include <algorithm>

namespace rooftop {

void SoundController::Play(const Vector3* position)
{
	AudioSource* source = _settings.Clips.IsEmpty() ? nullptr : TakeSource();
	if (!source)
		return;
	Random& chance = Random::OfEngine();
	source->Clip = _settings.Clips[chance.Next(0, _settings.Clips.Count())];
	source->Pitch = chance.NextFloat(_settings.PitchRange.x, _settings.PitchRange.y);
	// Set anew each time, because a source that is used again may have played with a place before
	// and without one now.
	source->SpatialBlend = _settings.Is3D && position ? 1 : 0;
	if (position)
		source->Object().SetPosition(*position);
	source->Play();
}

AudioSource* SoundController::TakeSource()
{
	auto free = std::ranges::find_if_not(_sources, &AudioSource::IsPlaying);
	// Reached with no free source. With BlockDuplicates a second request gets null here, so such a
	// sound never has more than one source.
	if (free == _sources.end() && _sources.size() < MaxSourcesCount)
		return _settings.BlockDuplicates && !_sources.empty() ? nullptr : &AddSource();
	if (free == _sources.end())
		free = _sources.begin();
	// Moves the taken source to the back and keeps the others in order, so the front is the one
	// that began first: if B is taken from A, B, C, the order becomes A, C, B.
	std::rotate(free, free + 1, _sources.end());
	return _sources.back();
}

AudioSource& SoundController::AddSource()
{
	auto& source = Scenes::Current().Create(std::string(_settings.Key.View()), &_parent).Add<AudioSource>();
	source.Output = _settings.AudioMixerGroup;
	source.Volume = _settings.Volume;
	if (_settings.Is3D)
	{
		source.DopplerLevel = _settings.DopplerLevel;
		source.Spread = _settings.Spread;
		source.MinDistance = _settings.MinDistance;
		source.MaxDistance = _settings.MaxDistance;
	}
	return *_sources.emplace_back(&source);
}

void SoundController::Stop() { std::ranges::for_each(_sources, &AudioSource::Stop); }

} // namespace rooftop
