#pragma once

namespace rooftop {

// The phone's screen, as the game or a player's settings want it.
struct Screen
{
	static Screen& Current();

	int Width = 2400; // pixels
	int Height = 1080;
	float Dpi = 400;
	int TargetFrameRate = 30;
	bool StaysOn = false; // when nobody touches it

	float AspectRatio() const { return static_cast<float>(Width) / static_cast<float>(Height); }
};

} // namespace rooftop
