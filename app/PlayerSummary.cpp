/*
 * Puts together a short text on the player's progress from the services in the container.
 * PlayerSummary writes the heroes, the cash and the campaign mission, then appends what the
 * helpers answer for the next hero and the next level. These helpers answer whole lines, indented
 * and ended by a line break, or an empty text if there is no such goal, so the parts can simply be
 * joined.
 */
#include "app/PlayerSummary.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/CharacterUnlock.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"

#include <algorithm>

namespace rooftop {

namespace {

// The separator goes before each hero but the first, who is recognised by the text still being
// empty.
std::string Heroes(Container& services)
{
	std::string heroes;
	for (const auto& hero : services.ResolveOwned<ICharacterProvider>()->GetObtained())
		heroes += Format("{0}{1}", heroes.empty() ? "" : ", ", hero->Id());
	return heroes;
}

std::string NextHero(Container& services)
{
	CharacterUnlock unlock = services.ResolveOwned<ICharacterUnlockProvider>()->Get();
	// Asked first, because everything below needs the next hero.
	if (!unlock.HasNextCharacter())
		return "";
	const int owned = services.ResolveOwned<IInventoryService>()->GetCharacterParts(unlock.NextCharacter()).Amount.Value();
	const int needed = unlock.GetCharacterPartsRequired()->Amount.Value();
	// The owned parts are capped at the needed ones: with 45 owned and 30 needed, the line says 30
	// of 30.
	return Format("  unlock {0}: {1} of {2} parts, from mission {3}\n", unlock.NextCharacter(), std::min(owned, needed), needed,
		unlock.GetCampaignLevelRequired());
}

// While the battle pass is off, experience counts for the district in which it is earned.
std::string NextDistrictLevels(Container& services)
{
	const auto districts = services.ResolveOwned<IDistrictProgressionProvider>();
	std::string levels;
	// Locked districts and those at their highest level give no line. The line names the level to
	// be reached: a district at level 2 with 30 of 100 experience shows as level 3 with 30 of 100.
	for (const DistrictProgression& district : districts->GetAllProgressions())
		if (const ProgressionLevelInfo level = district.LevelInfo(); district.IsUnlocked() && !level.IsMaxLevel)
			levels += Format("  {0} level {1}: {2} of {3} experience\n", district.DistrictId(), level.Level + 1,
				level.ExperienceInLevel, level.ExperienceForNextLevel);
	return levels;
}

std::string NextPassLevel(Container& services)
{
	// The cases go in this order: with the pass off, the districts stand in for it; before it is
	// unlocked, the line names the mission that begins it; after that comes its next level, or
	// nothing at the highest.
	if (!services.ResolveOwned<IGameFeaturesConfiguration>()->Get().IsBattlePassEnabled)
		return NextDistrictLevels(services);
	const BattlePass pass = services.ResolveOwned<IBattlePassProvider>()->Get();
	const ProgressionLevelInfo level = pass.LevelInfo();
	if (!pass.IsUnlocked())
		return Format("  battle pass: begins with mission {0}\n",
			services.Resolve<IBattlePassSequenceConfiguration>().CampaignLevelRequiredForUnlock());
	return level.IsMaxLevel ? ""
		: Format("  battle pass level {0}: {1} of {2} experience\n", level.Level + 1, level.ExperienceInLevel,
			level.ExperienceForNextLevel);
}

} // namespace

std::string PlayerSummary(Container& services)
{
	return Format("Heroes: {0}\nCash: {1}\nNext goals:\n", Heroes(services),
			   services.ResolveOwned<IInventoryService>()->GetCash().Amount.Value())
		+ Format("  mission {0} of the campaign\n", services.ResolveOwned<ICampaignLevelProvider>()->CurrentLevel())
		+ NextHero(services) + NextPassLevel(services);
}

} // namespace rooftop
