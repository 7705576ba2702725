/*
 * Tells by a linear search for the exact name whether a screen is in the authored list; with an
 * empty list the answer is false for each screen.
 */
#include "game/camera/CameraDisabledScreenSetConfig.h"

#include "engine/assets/ContentRule.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(CameraDisabledScreenSetConfig, Screens)
RULE(CameraDisabledScreenSetConfig, Screens, Names("window"))

bool CameraDisabledScreenSetConfig::IsCameraDisabledOnScreen(const std::string& screenName) const
{
	return std::ranges::find(Screens, screenName) != Screens.end();
}

} // namespace rooftop
