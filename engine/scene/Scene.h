#pragma once

#include "engine/scene/SceneObject.h"

#include <string>

namespace rooftop {

// A loaded scene: the objects at its top own all others.
class Scene
{
public:
	explicit Scene(std::string name);
	Scene(const Scene&) = delete;

	const std::string& Name() const { return _top.Name(); }

	// The objects without a parent, in order.
	SceneObject::ChildRange Objects() const { return _top.Children(); }

private:
	friend class SceneObject;
	friend class Scenes;

	SceneObject _top;
};

} // namespace rooftop
