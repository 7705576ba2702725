/*
 * Enters the component's own object in the registry as soon as Construct receives one, and
 * declares its tag to the content rules as a definition.
 */
#include "game/interactions/registry/GameObjectRegistrar.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "studio/scene/IGameObjectRegistry.h"

namespace rooftop {

DESCRIBE_DERIVED(GameObjectRegistrar, Component, GameObjectTag)
RULE(GameObjectRegistrar, GameObjectTag, Defines("registered object"))

void GameObjectRegistrar::Construct(IGameObjectRegistry& registry)
{
	registry.RegisterGameObject(GameObjectTag, Object());
}

} // namespace rooftop
