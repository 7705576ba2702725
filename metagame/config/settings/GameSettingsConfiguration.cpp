/*
 * Holds the getters of the game settings that do more than pass a value on: two keep a lower
 * bound, and the others insist that a part exists.
 */
#include "metagame/config/settings/GameSettingsConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/settings/SpinnerSlowMotionConfig.h"

namespace rooftop {

namespace {

constexpr float MinBlockingTutorialDuration = 0.55f;

} // namespace

float GameSettingsConfiguration::FirstBlockingTutorialDuration() const
{
	// The default of 0 becomes 0.55, while 2 stays 2.
	return std::max(Config().FirstBlockingTutorialDuration, MinBlockingTutorialDuration);
}

float GameSettingsConfiguration::SecondBlockingTutorialDuration() const
{
	return std::max(Config().SecondBlockingTutorialDuration, MinBlockingTutorialDuration);
}

const SpinnerSlowMotionConfig& GameSettingsConfiguration::SpinnerSlowMotionConfig() const
{
	// Two parts must exist for this: Config needs GameSettings before the spinner's part is looked
	// up in it.
	return Need(Config().SpinnerSlowMotionConfig, "SpinnerSlowMotionConfig");
}

const GameSettingsConfig& GameSettingsConfiguration::Config() const
{
	return Need(_provider.Get().GameSettings, "GameSettings");
}

} // namespace rooftop
