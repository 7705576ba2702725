#pragma once

#include "engine/tween/Tween.h"

namespace rooftop {

class Rectangle;
class ScrollView;
struct Vector2;

class ScrollRectExtensions
{
public:
	// Where the content must stand to bring the target to the view's pivot.
	static Vector2 GetScrollPositionTo(const ScrollView& scroll, const Rectangle& target);

	// Scrolls to the target in half a second of real time.
	static Tween ScrollPositionTo(ScrollView& scroll, const Rectangle& target);
};

} // namespace rooftop
