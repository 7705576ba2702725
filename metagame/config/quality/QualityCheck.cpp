/*
 * Checks the quality settings for what QualitySettingsConfiguration relies on when it picks a
 * level and looks up its record.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/quality/PerformanceSettingsConfig.h"
#include "metagame/config/quality/QualitySettingsConfig.h"
#include "metagame/config/world/DynamicObjectsConfig.h"

namespace rooftop {

void CheckQuality(const GameConfig& config, ConfigCheck& check)
{
	check.Part(config.QualitySettings, [&](const QualitySettingsConfig& quality) {
		// Counting stops at the first threshold that is not passed. With 100 before 30, a score of
		// 50 would pass none.
		check.Rising(quality.PerformanceScoreThresholds, std::identity());
		check.Rising(quality.PerformanceRAMThresholds, std::identity());
		check.SomeForEach(quality.PerformanceSettingsSet, &PerformanceSettingsConfig::QualityLevel);
		// Together with the line above this leaves one record to find for a level.
		check.Unique(quality.PerformanceSettingsSet, &PerformanceSettingsConfig::QualityLevel);
		// The default and the ones of the levels are all checked, whichever of them the config
		// uses.
		check.Part(quality.DefaultDynamicObjectConfig);
		for (const PerformanceSettingsConfig& level : Records(quality.PerformanceSettingsSet))
			check.Part(level.DynamicObjectsConfig);
		check.Require(quality.DefaultFixedTimestep >= 0.001f && quality.DefaultFixedTimestep <= 0.1f,
			quality.DefaultFixedTimestep, "A step of physics takes 0.001 to 0.1 seconds.");
		check.Require(quality.DefaultUIFramerate != Framerate{}, quality.DefaultUIFramerate, "This is missing.");
		check.Require(quality.DefaultBattleFramerate != Framerate{}, quality.DefaultBattleFramerate,
			"This is missing.");
	});
}

} // namespace rooftop
