#include "engine/scene/Scene.h"

namespace rooftop {

Scene::Scene(std::string name) : _top(std::move(name))
{
	_top._scene = this;
	_top._isActiveInHierarchy = true;
}

} // namespace rooftop
