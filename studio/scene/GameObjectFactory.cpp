/*
 * Copies scene objects through the current scenes and passes its container along as the source of
 * services, or null if none are wanted. The overload with a rotation builds on the plain one.
 */
#include "studio/scene/GameObjectFactory.h"

#include "engine/scene/Scenes.h"

namespace rooftop {

SceneObject& GameObjectFactory::Instantiate(const SceneObject& original, bool injectDependencies)
{
	return Scenes::Current().Instantiate(original, {.Services = injectDependencies ? &_container : nullptr});
}

SceneObject& GameObjectFactory::Instantiate(const SceneObject& original, const Quaternion& rotation,
	bool injectDependencies)
{
	SceneObject& object = Instantiate(original, injectDependencies);
	// Set only after the copy exists, so code that runs during instantiation doesn't see this
	// rotation yet.
	object.SetRotation(rotation);
	return object;
}

} // namespace rooftop
