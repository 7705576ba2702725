#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// A film by its name in the content; its pictures are none of the game's business.
struct VideoClip
{
	float Length = 1; // seconds
	float FramesPerSecond = 30;

	void Check();

	DESCRIBED(VideoClip)
};

} // namespace rooftop
