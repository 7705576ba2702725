#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class UIHintService;
struct ViewsConfig;

// Stands in the game's scene and binds the services of windows.
class UIInstaller : public Component
{
public:
	std::shared_ptr<const ViewsConfig> Views;
	Ref<SceneObject> PopupsParent;
	Ref<SceneObject> ScreensParent;
	Ref<SceneObject> NotificationsParent;
	Ref<SceneObject> UiComponentsPool; // where idle views wait
	Ref<UIHintService> Hints;

	// Call it before the container starts.
	void InstallBindings(Container& container) const;

	DESCRIBED(UIInstaller)
};

} // namespace rooftop
