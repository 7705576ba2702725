#pragma once

#include "engine/flow/CompletionSource.h"
#include "engine/scene/ObjectCopier.h"

namespace rooftop {

enum class SceneLoadMode
{
	Replace, // the scenes that are loaded go, except for what was kept across loads
	Add,
};

// How much of a scene is built in each frame.
enum class LoadingPriority
{
	Normal,
	High,
};

// A scene on its way in. It becomes active by itself as soon as it is complete, at the end of a frame.
class SceneLoad
{
public:
	SceneLoad(std::shared_ptr<const SceneObject> scene, SceneLoadMode mode)
		: _scene(std::move(scene)), _mode(mode), _copier(*_scene) {}

	// Up to 0.9 while it is built, 1 once it is active.
	float Progress() const;

	// Ends when the scene is active: `co_await load->Loaded()`.
	Task<> Loaded() const { return _loaded.Task(); }

private:
	friend class Scenes;

	std::shared_ptr<const SceneObject> _scene;
	SceneLoadMode _mode;
	ObjectCopier _copier;
	CompletionSource<> _loaded;
};

} // namespace rooftop
