/*
 * Ties a scene to its top object, which `FindScene` climbs to from below.
 */
#include "engine/scene/Scene.h"

namespace rooftop {

Scene::Scene(std::unique_ptr<SceneObject> top) : _top(std::move(top))
{
	_top->_scene = this;
}

} // namespace rooftop
