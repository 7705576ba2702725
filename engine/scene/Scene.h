#pragma once

#include "engine/scene/SceneObject.h"

#include <memory>
#include <string>

namespace rooftop {

// A loaded scene: the objects at its top own all others.
class Scene
{
public:
	// `top` holds the scene's objects and bears its name.
	explicit Scene(std::unique_ptr<SceneObject> top);
	Scene(const Scene&) = delete;

	const std::string& Name() const { return _top->Name(); }

	// The objects without a parent, in order.
	SceneObject::ChildRange Objects() const { return _top->Children(); }

private:
	friend class SceneObject;
	friend class Scenes;

	std::unique_ptr<SceneObject> _top;
};

} // namespace rooftop
