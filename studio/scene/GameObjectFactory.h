/*
 * Declares a factory that copies scene objects and can supply them with services from the
 * container it was given.
 */
#pragma once

#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

class Container;

class GameObjectFactory : public IGameObjectFactory
{
public:
	explicit GameObjectFactory(Container& container) : _container(container) {}

	SceneObject& Instantiate(const SceneObject& original, bool injectDependencies) override;
	SceneObject& Instantiate(const SceneObject& original, const Quaternion& rotation,
		bool injectDependencies) override;

private:
	// Not owned: the container must outlive the factory.
	Container& _container;
};

} // namespace rooftop
