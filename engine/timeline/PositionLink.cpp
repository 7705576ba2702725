/*
 * Answers with the anchor's place, or that of its own object until one is set.
 */
#include "engine/timeline/PositionLink.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(PositionLink, Component, Anchor)

Vector3 PositionLink::Position() const { return (Anchor ? *Anchor : Object()).Position(); }

} // namespace rooftop
