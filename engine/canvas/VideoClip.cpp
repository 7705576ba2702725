/*
 * Describes a clip's numbers and rejects those that are zero, negative or NaN.
 */
#include "engine/canvas/VideoClip.h"

#include "base/Errors.h"

namespace rooftop {

DESCRIBE(VideoClip, Length, FramesPerSecond)

void VideoClip::Check()
{
	if (!(Length > 0 && FramesPerSecond > 0))
		throw ConfigurationException("A video needs a length and frames.");
}

} // namespace rooftop
