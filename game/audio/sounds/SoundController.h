#pragma once

#include <vector>

namespace rooftop {

class AudioSource;
class SceneObject;
struct SoundSettings;
struct Vector3;

// One sound of the game. It makes its sources when they are needed and uses them again.
class SoundController
{
public:
	// So often the sound can be heard at the same time. Once more, and it cuts off the one that began first.
	static constexpr std::size_t MaxSourcesCount = 8;

	SoundController(const SoundSettings& settings, SceneObject& parent) : _settings(settings), _parent(parent) {}

	// Without a place it is heard everywhere.
	void Play(const Vector3* position);
	void Stop();

private:
	AudioSource* TakeSource();
	AudioSource& AddSource();

	const SoundSettings& _settings;
	SceneObject& _parent;
	std::vector<AudioSource*> _sources; // in the order in which they began to play
};

} // namespace rooftop
