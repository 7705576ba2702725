#pragma once

#include "metagame/core/QualityLevel.h"

namespace rooftop {

// How well the game looks on this device, unless the player chose.
class IQualitySettingsService
{
public:
	virtual ~IQualitySettingsService() = default;

	virtual QualityLevel GetQualityLevel(float performanceScore, int systemMemorySize) const = 0; // megabytes
	virtual void SetQualityLevel(QualityLevel qualityLevel) = 0;
};

} // namespace rooftop
