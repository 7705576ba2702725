#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

// A place that a timeline names before anybody knows where it will be, such as the hand of whoever plays the hero.
class PositionLink : public Component
{
public:
	Ref<SceneObject> Anchor;

	Vector3 Position() const; // of its own object while it has no anchor

	DESCRIBED(PositionLink)
};

} // namespace rooftop
