/*
 * Reads the settings for switching heroes from the squad record of the game config. Each getter
 * takes one field through Squad().
 */
#include "metagame/config/heroes/HeroSquadConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/SquadConfig.h"

namespace rooftop {

float HeroSquadConfiguration::SkillEnergyScale() const
{
	return Squad().SkillEnergyIncomeScale;
}

// Refers to the text inside the config record, as does the list below; copy it to keep it
// independently of the config.
const Text& HeroSquadConfiguration::ChangeEffect() const
{
	return Squad().ChangeEffect;
}

const List<std::string>& HeroSquadConfiguration::AvailableToInterruptFamilies() const
{
	return Squad().AvailableToInterruptFamilies;
}

// Asks the provider anew each time, and Need guards the optional record in one place for all
// getters.
const SquadConfig& HeroSquadConfiguration::Squad() const
{
	return Need(_provider.Get().SquadConfig, "SquadConfig");
}

} // namespace rooftop
