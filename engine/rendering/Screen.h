#pragma once

#include "base/maths/Rect.h"

#include <cstdint>

namespace rooftop {

enum class ScreenOrientation : std::uint8_t
{
	Portrait,
	PortraitUpsideDown,
	LandscapeLeft,
	LandscapeRight,
};

// Pixels along the edges of something.
struct Edges
{
	int Left = 0;
	int Lower = 0;
	int Right = 0;
	int Upper = 0;
};

// The phone's screen, as the game or a player's settings want it.
struct Screen
{
	static Screen& Current();

	int Width = 2400; // pixels
	int Height = 1080;
	float Dpi = 400;
	ScreenOrientation Orientation = ScreenOrientation::LandscapeLeft;
	Edges Covered; // by notches and rounded corners
	int TargetFrameRate = 30;
	bool StaysOn = false; // when nobody touches it

	float AspectRatio() const { return static_cast<float>(Width) / static_cast<float>(Height); }

	// What isn't covered, in pixels.
	Rect SafeArea() const;
};

} // namespace rooftop
