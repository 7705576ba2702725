#pragma once

namespace rooftop {

struct SceneId;

// Changes scenes behind the fade.
class ISceneLoadService
{
public:
	virtual ~ISceneLoadService() = default;

	virtual bool IsSceneLoading() const = 0;

	// Returns at once. A later wish replaces one that hasn't begun to load.
	virtual void Load(const SceneId& sceneId, bool reloadCurrentScene) = 0;
};

} // namespace rooftop
