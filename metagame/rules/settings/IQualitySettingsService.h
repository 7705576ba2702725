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

	// What the player himself has chosen stays, however smoothly the game runs.
	virtual bool IsChosenByPlayer() const = 0;
	virtual void ChooseCurrentLevel() = 0; // until another one is set
};

} // namespace rooftop
