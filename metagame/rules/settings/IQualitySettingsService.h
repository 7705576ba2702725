#pragma once

#include "metagame/core/QualityLevel.h"

namespace rooftop {

// How well the game looks: as the player chose, or else as it suits this device.
class IQualitySettingsService
{
public:
	virtual ~IQualitySettingsService() = default;

	virtual QualityLevel GetQualityLevel(float performanceScore, int systemMemorySize) const = 0; // megabytes
	virtual void SetQualityLevel(QualityLevel qualityLevel) = 0;
};

} // namespace rooftop
