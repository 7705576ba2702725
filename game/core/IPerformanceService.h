#pragma once

#include "base/events/Event.h"
#include "metagame/core/QualityLevel.h"

namespace rooftop {

struct PerformanceSettingsData;

// How much the phone can show, and how much of the city lives.
class IPerformanceService
{
public:
	virtual ~IPerformanceService() = default;

	// Each time that settings are applied, also the same ones again.
	Event<const PerformanceSettingsData&> OnSettingsUpdated;

	virtual float PerformanceScore() const = 0; // of the phone, more for better ones

	virtual QualityLevel CurrentQualityLevel() const = 0;
	virtual const PerformanceSettingsData& CurrentPerformanceSettings() const = 0; // as they were applied last
	virtual float ResolutionScaleFactor() const = 0;                              // of the screen's own width

	virtual bool AdaptiveResolutionScaleEnabled() const = 0;
	virtual void SetAdaptiveResolutionScaleEnabled(bool isEnabled) = 0;

	virtual void SetIsBattleStarted(bool isBattleStarted) = 0; // play and menus have frame rates of their own
	virtual void SetQualityLevel(QualityLevel level) = 0;      // the next start has it, too
	virtual void SetPerformanceSettings(PerformanceSettingsData settings) = 0;
	virtual void ApplyPerformanceSettings() = 0; // applies the same settings again
};

} // namespace rooftop
