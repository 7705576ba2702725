/*
 * Reads the two hero sense settings from the game config, fetching the record through Need on each
 * call.
 */
#include "metagame/config/heroes/HeroSenseConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/HeroSenseConfig.h"

namespace rooftop {

bool HeroSenseConfiguration::IsVibrationEnabled() const
{
	return Need(_provider.Get().HeroSenseConfig, "HeroSenseConfig").IsVibrationEnabled;
}

// Doesn't look at IsVibrationEnabled: the preset number is returned even when vibration is off.
int HeroSenseConfiguration::HapticPresetType() const
{
	return Need(_provider.Get().HeroSenseConfig, "HeroSenseConfig").HapticPresetType;
}

} // namespace rooftop
