/*
 * Checks the part of the game config that deals with progress: counters, district progressions and
 * cash icons. Each progression is checked by itself, its levels by the checks shared with other
 * kinds of levels, and then the districts are matched against the progressions. The rules mirror
 * what the lookups at run time rely on, such as sorted lists and present entries.
 */
#include "metagame/config/GameConfig.h"
#include "metagame/config/progress/CashIconConfig.h"
#include "metagame/config/progress/DistrictProgressionConfig.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"
#include "metagame/config/progress/LevelsCheck.h"
#include "metagame/config/world/DistrictConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/ContentItem.h"

namespace rooftop {

namespace {

// Looks at the main reward alone. A missing item ends the test early, and a missing content makes
// the cast null, so both count as no hero.
bool HasHighlightedHero(const ProgressionLevelConfig& level)
{
	return level.IsHighlighted && level.MainRewardContent
		&& dynamic_cast<const CharacterContent*>(level.MainRewardContent->Content.Get());
}

// Matches by the level's number, not by the position in the list.
bool StandsAt(int level, const ProgressionUnitStandConfig& stand)
{
	return std::ranges::any_of(stand.UnitStandVisualConfig,
		[&](const IProgressionUnitStandVisualInfo& visual) { return visual.Level == level; });
}

void CheckProgression(const DistrictProgressionConfig& progression, ConfigCheck& check)
{
	CheckLevels(progression.Levels, check);
	// GetExperienceReward takes the first entry of a counter, so another one has no effect there.
	check.Unique(progression.CounterExperienceRewards, &ProgressionCounterExperienceRewardConfig::ProgressionCounterId,
		ConfigCheck::Another::Ignored);
	check.Part(progression.ViewConfig);
	check.Part(progression.UnitStandConfig, [&](const ProgressionUnitStandConfig& stand) {
		// Reads as "if highlighted hero, then a stand": a highlighted hero at level 5 needs a
		// visual whose Level is 5, while other levels pass without one.
		for (const ProgressionLevelConfig& level : Records(progression.Levels))
			check.Require(!HasHighlightedHero(level) || StandsAt(level.Level, stand),
				level.IsHighlighted, "UnitStandVisualConfig doesn't say how this hero stands.");
	});
}

} // namespace

void CheckProgress(const GameConfig& config, ConfigCheck& check)
{
	check.Part(config.ProgressionCounterSet, [&](const ProgressionCounterSetConfig& counters) {
		// Ids must be unique here, since GetProgressionCounterConfig searches with FindSingle,
		// unlike the lookups that take the first entry.
		check.Define(counters.Items, &IProgressionCounterConfig::Id, ConfigCheck::Another::Refused);
	});
	check.Unique(
		config.DistrictProgressionSet, &DistrictProgressionConfig::DistrictId, ConfigCheck::Another::Ignored);
	for (const DistrictProgressionConfig& progression : Records(config.DistrictProgressionSet))
		CheckProgression(progression, check);
	// Starts from the districts, because a district without a progression can't be noticed by
	// going over the progressions.
	for (const DistrictConfig& district : Records(config.DistrictSet))
		check.Require(
			FindFirst(config.DistrictProgressionSet, &DistrictProgressionConfig::DistrictId, district.Id),
			config.DistrictProgressionSet, Format("There is none for the district {0}.", district.Id));
	// GetCashIcon falls back to the last icon and stops at the first minimum above the amount, so
	// it needs a list that is filled and rising.
	check.NotEmpty(config.CashIconSet);
	check.Rising(config.CashIconSet, &CashIconConfig::MinAmount);
}

} // namespace rooftop
