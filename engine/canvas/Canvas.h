#pragma once

#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

#include <string>

namespace rooftop {

// The sheet that windows stand on; it is as large as the screen. Later siblings are drawn over earlier ones.
// Its object's scale is the number of pixels a unit.
//
//     std::cout << hud.Print();      // the rectangles and texts of all that is shown
class Canvas : public Component
{
public:
	// The height that it is drawn for; on other screens it is scaled. 0 takes the screen's pixels as they
	// are.
	float ReferenceHeight = 0;

	// A sign on a wall or a bar over a head: as large as authored, and nobody can touch it.
	bool IsInWorld = false;

	// Takes it out of the canvas around it: its own order counts, and what has a higher one is drawn over the rest.
	bool OverridesSorting = false;
	int SortingOrder = 0;

	// Pixels a unit.
	float ScaleFactor() const;

	Rectangle& Area() const;

	// Whether it stands on no other canvas.
	bool IsTop() const { return !Area().Outer(); }

	// The nearest canvas at the object or above it; null if there is none.
	static Canvas* FindAbove(const SceneObject& object) { return object.FindInParents<Canvas>(); }

	// What is seen of the tree, a line an object, inner ones further to the right: "Pause (40, 20) 80 x 80 \"Pause\"".
	std::string Print() const;

	// Fits the canvas to a screen that has changed. Every frame does it by itself.
	void FollowScreen();

	void WhenCreated() override { FollowScreen(); }
	void WhenEnabled() override;
	void WhenDisabled() override;
	void LateUpdate() override { FollowScreen(); }

	DESCRIBED(Canvas)

private:
	Vector2 _pixels; // of the screen that it fits
};

} // namespace rooftop
