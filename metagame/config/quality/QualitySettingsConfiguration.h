/*
 * Gives access to the quality settings. The short getters pass on single values that don't depend
 * on a level, while GetQualityLevel and GetPerformanceSettings work one after the other: the first
 * finds a level, the second its settings. All of them start from Config(), which asks the provider
 * anew.
 */
#pragma once

#include "metagame/config/quality/IQualitySettingsConfiguration.h"
#include "metagame/config/quality/QualitySettingsConfig.h"

namespace rooftop {

class IGameConfigProvider;

class QualitySettingsConfiguration final : public IQualitySettingsConfiguration
{
public:
	explicit QualitySettingsConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool IsQualityLevelControlEnabled() const override { return Config().IsQualityLevelControlEnabled; }
	// GetQualityLevel looks neither at this switch nor at the threshold below, so its result does
	// not include the forced low level.
	bool IsForceLowQualityForRAMThresholdEnabled() const override
	{
		return Config().IsForceLowQualityForRAMThresholdEnabled;
	}
	int ForceLowQualityForRamThreshold() const override { return Config().ForceLowQualityForRAMThreshold; }
	bool IsLowQualitySceneFallbackEnabled() const override { return Config().IsLowQualitySceneFallbackEnabled; }
	float FixedTimestep() const override { return Config().DefaultFixedTimestep; }
	Framerate BattleFramerate() const override { return Config().DefaultBattleFramerate; }
	Framerate UIFramerate() const override { return Config().DefaultUIFramerate; }
	// The common default, which may differ from the TextureQuality that GetPerformanceSettings
	// returns for a level.
	int TextureQuality() const override { return Config().DefaultTextureQuality; }
	rooftop::QualityDetectionType QualityDetectionType() const override { return Config().QualityDetectionType; }
	QualityLevel GetQualityLevel(float performanceScore, int systemMemorySize) const override;
	PerformanceSettingsData GetPerformanceSettings(QualityLevel qualityLevel) const override;
	std::optional<SceneId> TryGetLowQualitySceneFallback(SceneId mainSceneId) const override;

private:
	const QualitySettingsConfig& Config() const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
