/*
 * Finds the number under which a hero's skill use is counted. Get picks the hero's settings, and
 * the three searches go through one list of pairs in order, differing in the type and field that
 * they match.
 */
#include "game/analytics/SkillAnalyticsSetConfig.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SkillAnalyticsKeyPair, KeyPairType, SkillModelId, SkillId, MovementStateType, AnalyticsSkillEventType,
	AnalyticsId)
DESCRIBE(SkillAnalyticsConfig, CharacterId, SkillsAnalytics, ExcludedSkillsByModelId)
DESCRIBE(SkillAnalyticsSetConfig, Heroes)

template<class Matches>
static std::optional<int> FindNumber(const List<SkillAnalyticsKeyPair>& pairs, const Matches& matches)
{
	const auto* pair = std::ranges::find_if(pairs, matches);
	// AnalyticsId is 0 by default, so a miss is an empty optional and not 0.
	return pair == pairs.end() ? std::nullopt : std::optional(pair->AnalyticsId);
}

std::optional<int> SkillAnalyticsConfig::FindSkill(std::string_view key) const
{
	// The type is tested too, so text left in another field doesn't match. If an id pair and a
	// model pair share the key, the earlier one gives its number.
	return FindNumber(SkillsAnalytics, [&](const SkillAnalyticsKeyPair& pair) {
		return (pair.KeyPairType == SkillAnalyticsKeyPairType::SkillId && pair.SkillId.View() == key)
			|| (pair.KeyPairType == SkillAnalyticsKeyPairType::SkillModelId && pair.SkillModelId.View() == key);
	});
}

std::optional<int> SkillAnalyticsConfig::FindMovement(std::string_view state) const
{
	return FindNumber(SkillsAnalytics, [&](const SkillAnalyticsKeyPair& pair) {
		return pair.KeyPairType == SkillAnalyticsKeyPairType::MovementStateType && pair.MovementStateType.View() == state;
	});
}

std::optional<int> SkillAnalyticsConfig::FindEvent(CustomAnalyticsSkillEventType event) const
{
	return FindNumber(SkillsAnalytics, [&](const SkillAnalyticsKeyPair& pair) {
		return pair.KeyPairType == SkillAnalyticsKeyPairType::CustomEvent && pair.AnalyticsSkillEventType == event;
	});
}

bool SkillAnalyticsConfig::IsExcluded(std::string_view model) const
{
	// The searches above don't look at this list, so a caller has to ask separately.
	return std::ranges::find(ExcludedSkillsByModelId, model) != ExcludedSkillsByModelId.end();
}

const SkillAnalyticsConfig& SkillAnalyticsSetConfig::Get(const CharacterId& hero) const
{
	// Static because a reference to it is returned; its lists are empty, so each search misses.
	static const SkillAnalyticsConfig nothing;
	const auto* config = std::ranges::find(Heroes, hero, &SkillAnalyticsConfig::CharacterId);
	return config == Heroes.end() ? nothing : *config;
}

} // namespace rooftop
