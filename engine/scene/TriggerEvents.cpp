/*
 * Describes the component, and finds or adds the one that an object's listeners share.
 */
#include "engine/scene/TriggerEvents.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(TriggerEvents, Component)

TriggerEvents& TriggerEvents::Of(SceneObject& object) { return object.FindOrAdd<TriggerEvents>(); }

} // namespace rooftop
