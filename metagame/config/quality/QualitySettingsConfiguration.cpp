/*
 * Turns the quality settings of the game config into answers for a device. Its score or memory is
 * compared with thresholds to get a level, and the level then selects a settings record. That
 * record is merged with the common defaults into the data that the caller receives.
 */
#include "metagame/config/quality/QualitySettingsConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/quality/PerformanceSettingsConfig.h"
#include "metagame/config/world/DynamicObjectsConfig.h"
#include "metagame/core/PerformanceSettingsData.h"

namespace rooftop {

namespace {

// Every threshold that is passed lifts the level by one.
QualityLevel LevelByThresholds(const List<int>& thresholds, auto value)
{
	int level = 0;
	// Keeps the index inside the list and the level at High or below, even if more thresholds are
	// configured. An empty list gives level 0.
	int highest = std::min(thresholds.Count(), static_cast<int>(QualityLevel::High));
	// The comparison is strict, so a value equal to a threshold has not passed it. With 30 and
	// 100, a value of 30 passes none, 100 passes one and 101 passes both.
	while (level < highest && thresholds[level] < value)
		++level;
	return static_cast<QualityLevel>(level);
}

} // namespace

QualityLevel QualitySettingsConfiguration::GetQualityLevel(float performanceScore, int systemMemorySize) const
{
	const QualitySettingsConfig& config = Config();
	// One measure decides and the other is ignored: memory plays no part in the first two modes,
	// nor the score in the RAM mode.
	switch (config.QualityDetectionType)
	{
		case QualityDetectionType::PerformanceScore:
		case QualityDetectionType::Dynamic:
			return LevelByThresholds(config.PerformanceScoreThresholds, performanceScore);
		case QualityDetectionType::RAM:
			return LevelByThresholds(config.PerformanceRAMThresholds, systemMemorySize);
		default: // a number that remote settings made up
			return QualityLevel::Low;
	}
}

PerformanceSettingsData QualitySettingsConfiguration::GetPerformanceSettings(QualityLevel qualityLevel) const
{
	const QualitySettingsConfig& config = Config();
	const PerformanceSettingsConfig& level = config.GetPerformanceSettingsConfig(qualityLevel);
	bool useDefault = config.UseDefaultDynamicObjectsConfig;
	// The same flag picks the cell distance below, so both come from the same place. The other
	// values are taken from the level in either case.
	const auto& dynamicObjects = useDefault ? config.DefaultDynamicObjectConfig : level.DynamicObjectsConfig;
	// These initializers must stay in the order in which PerformanceSettingsData declares its
	// fields, or the code won't compile.
	return {
		.UnitsOutline = level.UnitsOutline,
		.UnitsOutlineDistance = level.UnitsOutlineDistance,
		.EngineQualityLevel = level.EngineQualityLevel,
		.ActiveShaders = {level.ActiveShaders.begin(), level.ActiveShaders.end()},
		.ResolutionScale = level.ResolutionScale,
		.LodBias = level.LodBias,
		.TargetSlowFrameRation = level.TargetSFR,
		.SFRThreshold = level.SFRThreshold,
		.SFRLowerLimit = level.SFRLowerLimit,
		.ActivateCellDistance = useDefault ? config.DefaultActivateCellDistance : level.ActivateCellDistance,
		.TextureQuality = level.TextureQuality,
		.DynamicObjectsConfig = dynamicObjects.Share(),
		.TargetDPI = level.TargetDPI,
	};
}

std::optional<SceneId> QualitySettingsConfiguration::TryGetLowQualitySceneFallback(SceneId mainSceneId) const
{
	const SceneFallbackConfig* scene =
		FindFirst(Config().SceneFallbackConfigSet, &SceneFallbackConfig::MainSceneId, mainSceneId);
	// A pair whose fallback id is missing counts as no fallback.
	return scene && !scene->FallbackSceneId.IsMissing() ? std::optional(scene->FallbackSceneId) : std::nullopt;
}

const QualitySettingsConfig& QualitySettingsConfiguration::Config() const
{
	return Need(_provider.Get().QualitySettings, "QualitySettings");
}

} // namespace rooftop
