/*
 * Checks that the parts of the general settings are there, going into those that have parts of
 * their own.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/settings/ANRWatchDogConfig.h"
#include "metagame/config/settings/AnalyticsConfig.h"
#include "metagame/config/settings/GameSettingsConfig.h"
#include "metagame/config/settings/LanguageSettingsConfig.h"
#include "metagame/config/settings/SoundsConfig.h"
#include "metagame/config/settings/SpinnerSlowMotionConfig.h"

namespace rooftop {

void CheckSettings(const GameConfig& config, ConfigCheck& check)
{
	check.Part(config.GameSettings, [&](const GameSettingsConfig& settings) {
		check.Part(settings.SpinnerSlowMotionConfig);
	});
	// An empty list is reported as well as a missing part, since the player could then choose no
	// language.
	check.Part(config.LanguageSettings, [&](const LanguageSettingsConfig& languages) {
		check.NotEmpty(languages.Languages);
	});
	// Both levels are checked because the event's getters need Analytics and the event within it.
	check.Part(config.Analytics, [&](const AnalyticsConfig& analytics) {
		check.Part(analytics.GoodPerformanceDetectedEvent);
	});
	check.Part(config.SoundsConfig);
	check.Part(config.ANRWatchDog);
}

} // namespace rooftop
