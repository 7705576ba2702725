#pragma once

namespace rooftop {

struct SceneId;

// Changes scenes behind the fade.
class ISceneLoadService
{
public:
	virtual ~ISceneLoadService() = default;

	virtual bool IsSceneLoading() const = 0;

	// Returns at once. The scene begins anew, also if it is the one that is there. A later wish replaces one that hasn't
	// begun to load.
	virtual void Load(const SceneId& sceneId) = 0;
};

} // namespace rooftop
