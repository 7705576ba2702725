#pragma once

#include "base/ids/SceneId.h"
#include "metagame/core/Framerate.h"
#include "metagame/core/QualityDetectionType.h"
#include "metagame/core/QualityLevel.h"

#include <optional>

namespace rooftop {

struct PerformanceSettingsData;

class IQualitySettingsConfiguration
{
public:
	virtual ~IQualitySettingsConfiguration() = default;

	virtual bool IsQualityLevelControlEnabled() const = 0;
	virtual bool IsForceLowQualityForRAMThresholdEnabled() const = 0;
	virtual int ForceLowQualityForRamThreshold() const = 0; // megabytes
	virtual bool IsLowQualitySceneFallbackEnabled() const = 0;
	virtual float FixedTimestep() const = 0;
	virtual Framerate BattleFramerate() const = 0;
	virtual Framerate UIFramerate() const = 0;
	virtual int TextureQuality() const = 0;
	virtual rooftop::QualityDetectionType QualityDetectionType() const = 0;

	// The level that suits a device, whose memory is told in megabytes. It is never extra low.
	virtual QualityLevel GetQualityLevel(float performanceScore, int systemMemorySize) const = 0;

	// A copy that the caller may change.
	virtual PerformanceSettingsData GetPerformanceSettings(QualityLevel qualityLevel) const = 0;

	// Whether fallbacks are used at all is asked apart.
	virtual std::optional<SceneId> TryGetLowQualitySceneFallback(SceneId mainSceneId) const = 0;
};

} // namespace rooftop
