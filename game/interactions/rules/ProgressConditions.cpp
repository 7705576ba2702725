/*
 * Compares the state of the battle pass, the districts, the owned content and the game's features
 * with the asked record. Several records carry a flag for the wanted answer, which lets one
 * condition serve a question and its opposite. The flags do not all work alike: some are matched
 * with ==, others invert the result with !=.
 */
#include "game/interactions/rules/Rule.h"
#include "game/interactions/rules/Rules.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/IUniqueContent.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/rewards/IContentService.h"

// How far the player has come, what he has, and what this version of the game offers him.

namespace rooftop {

static bool BattlePassLevelGreaterCondition(
	const BattlePassLevelGreaterConditionConfig& asked, const IBattlePassProvider& battlePass)
{
	// The flag inverts the comparison. For an asked Level of 10, level 12 gives true without the
	// flag and false with it, and level 10 gives the reverse.
	return (battlePass.Get().LevelInfo().Level > asked.Level) != asked.ReturnTrueIfNotObtained;
}

static bool BattlePassIsAnyRewardCollectedCondition(
	const BattlePassIsAnyRewardCollectedConditionConfig& asked, const IBattlePassProvider& battlePass)
{
	// With the flag false, this holds as long as no reward has been collected.
	return battlePass.Get().IsAnyRewardCollected() == asked.IsAnyRewardCollected;
}

static bool DistrictProgressionIsUnlockedCondition(
	const DistrictProgressionIsUnlockedConditionConfig& asked, const IDistrictProgressionProvider& districts)
{
	return districts.GetProgression(asked.DistrictId).IsUnlocked();
}

static bool DistrictProgressionLevelGreaterCondition(
	const DistrictProgressionLevelGreaterConditionConfig& asked, const IDistrictProgressionProvider& districts)
{
	// The bound is excluded: for an asked Level of 3, the district must have reached 4.
	return districts.GetProgression(asked.DistrictId).LevelInfo().Level > asked.Level;
}

static bool DistrictProgressionIsAnyRewardCollectedCondition(
	const DistrictProgressionIsAnyRewardCollectedConditionConfig& asked, const IDistrictProgressionProvider& districts)
{
	return districts.GetProgression(asked.DistrictId).IsAnyRewardCollected() == asked.IsAnyRewardCollected;
}

static bool HasUniqueContentObtainedCondition(
	const HasUniqueContentObtainedConditionConfig& asked, const IContentService& contents)
{
	// Owned content gives true without the flag and false with it; content not owned gives the
	// reverse.
	return contents.HasUniqueContent(Need(asked.Content, "Content")) != asked.ReturnTrueIfNotObtained;
}

static bool FeatureCondition(const FeatureConditionConfig& asked, const IGameFeaturesConfiguration& features)
{
	const std::optional<bool> isEnabled = features.Get().Find(asked.FeatureId);
	// A disabled feature is an ordinary answer, but an unknown one throws, so that a wrong id in
	// content does not pass for a disabled feature.
	if (!isEnabled)
		throw ConfigurationException(Format("The game has no feature {0} to ask for.", asked.FeatureId));
	// A disabled feature asked for with Enable false gives true.
	return *isEnabled == asked.Enable;
}

void AddProgressConditions(Container& container)
{
	AddRules<BattlePassLevelGreaterCondition, BattlePassIsAnyRewardCollectedCondition,
		DistrictProgressionIsUnlockedCondition, DistrictProgressionLevelGreaterCondition,
		DistrictProgressionIsAnyRewardCollectedCondition, HasUniqueContentObtainedCondition, FeatureCondition>(container);
}

} // namespace rooftop
