/*
 * Reads from the current game config when to ask for a rating.
 */
#include "metagame/config/promotions/RateUsConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

bool RateUsConfiguration::ShouldShowAfterLevel(int level) const
{
	const List<int>& levels = Config().Levels;
	// Levels must match exactly: with 5 and 10 listed, 7 gives false.
	return std::ranges::find(levels, level) != levels.end();
}

const RateUsConfig& RateUsConfiguration::Config() const
{
	return Need(_provider.Get().RateUs, "RateUs");
}

} // namespace rooftop
