#pragma once

#include "engine/scene/Component.h"
#include "studio/rendering/Gizmos.h"

namespace rooftop {

// Shows testers how the hero last swung something around himself on his web. It stands on his body.
class WebThrowDrawer final : public Component, public IGizmo
{
public:
	float Radius = 3;
	Color BaseColor = {0, 1, 0, 1};
	Color StartThrowColor = {0, 0, 1, 1};
	Color EndThrowColor = {1, 0, 0, 1};

	// The throw writes these. Directions are horizontal, angles are in degrees.
	Vector3 ThrowPosition; // where the web lets go
	Vector3 TargetDirection;
	Vector3 ThrowedObjectDirection; // from the hero to the thing, when its last turn began
	float RotateAngle = 0;          // how far that turn goes
	float RotateToThrowAngle = 0;   // how far the throw itself turns the thing

	void Draw(Gizmos& gizmos) const override;

	DESCRIBED(WebThrowDrawer)
};

} // namespace rooftop
