#include "engine/scene/ObjectEvents.h"

#include "engine/scene/Lifecycle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ObjectEvents, Component)

ObjectEvents& ObjectEvents::Of(SceneObject& object)
{
	auto& events = object.FindOrAdd<ObjectEvents>();
	Lifecycle::Current().Create(events); // what was never active is destroyed too
	return events;
}

} // namespace rooftop
