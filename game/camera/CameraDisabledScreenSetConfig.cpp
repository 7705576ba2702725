#include "game/camera/CameraDisabledScreenSetConfig.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(CameraDisabledScreenSetConfig, Screens)

bool CameraDisabledScreenSetConfig::IsCameraDisabledOnScreen(const std::string& screenName) const
{
	return std::ranges::find(Screens, screenName) != Screens.end();
}

} // namespace rooftop
