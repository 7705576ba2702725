/*
 * Marks its own object, as soon as the component is created, to be kept across scene loads.
 */
#include "studio/scene/DontDestroyComponent.h"

#include "engine/scene/Scenes.h"

namespace rooftop {

DESCRIBE_DERIVED(DontDestroyComponent, Component)

void DontDestroyComponent::WhenCreated() { Scenes::Current().KeepAcrossLoads(Object()); }

} // namespace rooftop
