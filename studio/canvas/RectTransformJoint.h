#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class Rectangle;

// Keeps one rectangle on the border of another: an arrow round a portrait.
class RectTransformJoint : public Component
{
public:
	float DefaultAngle = 0;       // degrees, clockwise from the top, like all angles here
	bool RotateConnected = false; // its top points away from the anchor
	bool LookFromCenter = false;  // it stands on the side that faces the middle of the screen
	Ref<Rectangle> Anchor;
	Ref<Rectangle> ConnectedRect;
	float Angle = 0;

	// Puts the rectangle in its place at once; every frame does it too.
	void Init();

	void UpdateAngle(float newAngle) { Angle = DefaultAngle + newAngle; }

	void Update() override;

	DESCRIBED(RectTransformJoint)

private:
	void CalculateAngle();
	void Connect() const;
};

} // namespace rooftop
