#pragma once

#include "base/maths/Vector2.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Rectangle;

// Keeps a rectangle clear of the screen's notches and rounded corners, also when the player turns the phone.
class SafeArea : public Component
{
public:
	void WhenCreated() override;
	void Update() override;

	DESCRIBED(SafeArea)

protected:
	virtual void Fit() const = 0;

	// Along an axis of 1 the rectangle keeps to the safe area; along an axis of 0 it takes the whole screen.
	static void Fit(Rectangle& rectangle, Vector2 axis);

private:
	ScreenOrientation _lastOrientation = ScreenOrientation::LandscapeLeft;
};

// Fits the part of a canvas that holds its windows.
class CanvasSafeArea : public SafeArea
{
public:
	Ref<Rectangle> SafeAreaTransform;

	DESCRIBED(CanvasSafeArea)

protected:
	void Fit() const override;
};

// Fits its own rectangle, by default only to the left and the right.
class RectTransformSafeArea : public SafeArea
{
public:
	Vector2 SafeAreaAxis = Vector2::Right;

	DESCRIBED(RectTransformSafeArea)

protected:
	void Fit() const override;
};

} // namespace rooftop
