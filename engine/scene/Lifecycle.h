#pragma once

#include "engine/scene/HookList.h"
#include "engine/scene/SceneObject.h"

#include <memory>
#include <vector>

namespace rooftop {

// Runs the hooks of components: those that come with every frame, and those that follow when objects become
// active, inactive or destroyed.
class Lifecycle
{
public:
	static Lifecycle& Current();

	Lifecycle();
	Lifecycle(const Lifecycle&) = delete;

	int NewInstanceId() { return ++_lastInstanceId; }

	// The object's parents became active or inactive. The object follows, with all below it that is switched on.
	void SetActive(SceneObject& object, bool isActive);

	// Runs the created hooks of the object and all below it, whether it is active or not.
	void Create(SceneObject& object);
	void Create(Component& component);

	// Takes in a new component of an active object.
	void Add(Component& component);

	// The component's own switch, or its object's activity, has changed.
	void Refresh(Component& component);

	// What is destroyed here goes at the end of the frame.
	void Destroy(std::unique_ptr<SceneObject> object);
	void Destroy(Component& component);

	// Runs the last hooks of the object and all below it now.
	void Finish(SceneObject& object);

	// Runs the last hooks of all that was destroyed, and leaves its memory to the frame loop.
	void FinishDestroyed();

	// Runs a hook that tells of something in the world on all running components of the object.
	template<class About>
	static void Tell(SceneObject& object, Component::Hook hook, void (Component::*call)(About&), About& about)
	{
		for (std::size_t i = 0, end = object._components.size(); i < end; ++i) // they may add others
			if (Component& component = *object._components[i]; component._isRunning && !component.IsGone())
				RunHook(component, hook, call, about);
	}

	// Forgets a running component. At the end of a run it is freed like this without any hooks.
	void Forget(Component& component);

private:
	void RunStarted();
	void CreateIfActive(Component& component);
	void Enable(Component& component);
	void Disable(Component& component);
	void Finish(Component& component);

	template<class... Arguments>
	static void RunHook(Component& component, Component::Hook hook, void (Component::*call)(Arguments...),
		std::type_identity_t<Arguments>... arguments)
	{
		if (!component.Has(hook))
			return;
		try
		{
			(component.*call)(arguments...);
		}
		catch (...)
		{
			component.LogError();
		}
	}
	void ForNoted(std::size_t first, void (Lifecycle::*step)(Component&));

	int _lastInstanceId = 0;
	HookList _starting{0};
	HookList _physicsSteps{1};
	HookList _updates{2};
	HookList _lateUpdates{3};
	HookList _animations{4};

	std::vector<Component*> _noted; // components that the changes under way concern; those of inner changes stand last
	std::vector<std::unique_ptr<SceneObject>> _destroyedObjects;
	std::vector<Component*> _destroyedComponents;
};

} // namespace rooftop
