#pragma once

#include "studio/online/RemoteSettings.h"

namespace rooftop {

// How long two screens wait before they open, in seconds. Remote documents name the members like this; nothing reads them yet.

struct LevelCompleteScreenSettings : RemoteSettings
{
	float showNexLevelDelay = 3;

	DESCRIBED(LevelCompleteScreenSettings)
};

struct ReviveSettings : RemoteSettings
{
	float showScreenDelay = 1.5f;

	// Logs them too.
	std::string GetSettings() const override;

	DESCRIBED(ReviveSettings)
};

} // namespace rooftop
