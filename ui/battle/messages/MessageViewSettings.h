#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Gradient.h"
#include "base/maths/Vector2.h"

namespace rooftop {

// How one kind of floating text looks and flies. Where it isn't said otherwise, each text draws its own value between two.
struct MessageViewSettings
{
	Gradient TextColor;                  // over its life
	Vector2 Lifetime = {0.7f, 0.9f};     // seconds
	Vector2 Size = {1.2f, 0.8f};         // at the start and at the end
	Vector2 Rotation = {-8, 8};          // degrees that it has rolled in the end
	Vector2 MoveDistance = {0.5f, 0.9f}; // metres in the direction of the hit
	Vector2 MoveHeight = {-0.2f, 0.1f};  // and upwards

	// Degrees by which it leaves that direction, to either side, so that it doesn't hide the health bar.
	Vector2 LeftRotations = {-100, -70};
	Vector2 RightRotations = {70, 100};

	DESCRIBED(MessageViewSettings)
};

// Curves over the life of all texts, from 0 to 1.
struct MessageCurves
{
	Curve Size = Curve::Steady();
	Curve Move = Curve::Steady();
	Curve Rotate = Curve::Steady();

	DESCRIBED(MessageCurves)
};

// All that one text has to know. It is authored, and stays for the whole run.
struct MessageViewInfo
{
	const MessageViewSettings* Settings = nullptr;
	const MessageCurves* Curves = nullptr;
};

} // namespace rooftop
