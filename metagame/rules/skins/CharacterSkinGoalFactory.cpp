/*
 * Makes the goal object that counts game metrics towards a skin. Create looks up the skin's
 * unlocker configuration and tries the known goal kinds until one fits its type. The goal then
 * filters metrics by type and by the matching Counts overload. Progress is written to the
 * GoalState passed in, so it outlives the goal object if the caller keeps that state.
 */
#include "metagame/rules/skins/CharacterSkinGoalFactory.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/progress/IGoalConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/rules/skins/IGoal.h"
#include "metagame/state/CharacterSkinUnlockerSetState.h"

#include <algorithm>

namespace rooftop {

namespace {

// What counts towards which goal.

bool Counts(const CompleteMissionGoalConfig& goal, const CompleteMissionMetric& metric)
{
	// A mission without a reward screen never counts, whatever its family. An empty family list
	// lets nothing count.
	return metric.HasRewardScreen && std::ranges::count(goal.IncludeFamily, metric.MissionFamily) > 0;
}

bool Counts(const OpenLootBoxGoalConfig& goal, const OpenLootBoxMetric& metric)
{
	return metric.LootBoxType == goal.LootBoxType && metric.DistrictId == goal.DistrictId;
}

bool Counts(const KillEnemyGoalConfig&, const KillEnemyMetric&) { return true; }

bool Counts(const CompleteArenaGoalConfig& goal, const CompleteArenaMetric& metric)
{
	return std::ranges::count(goal.IncludeArenaIds, metric.ArenaId) > 0;
}

template<class Config, class Metric>
class Goal final : public IGoal
{
public:
	// The target is read from `_config`, as the parameter has been moved from by then. This relies
	// on `_config` being declared before `_target`.
	Goal(std::shared_ptr<const Config> config, std::shared_ptr<GoalState> state)
		: _config(std::move(config)), _state(std::move(state)), _target(_config->Target) {}

	bool ConsumeMetric(const IGameMetric& metric) override
	{
		// Null if the metric is of another type, so a goal can be offered each metric.
		auto* counted = std::get_if<Metric>(&metric);
		if (!counted || !Counts(*_config, *counted))
			return false;
		// Counting doesn't stop at the target: with a target of 3, a fourth match is still counted
		// and the goal stays reached.
		CountUp(_state->Current);
		return true;
	}

	int Current() const override { return _state->Current; }
	int Target() const override { return _target; }
	bool IsReached() const override { return Current() >= Target(); }

private:
	std::shared_ptr<const Config> _config;
	std::shared_ptr<GoalState> _state;
	int _target; // stays as it was when the goal was made
};

// Null if the configuration is of another kind, which lets the caller go on to the next one.
template<class Config, class Metric>
std::unique_ptr<IGoal> TryMake(const std::shared_ptr<const IGoalConfig>& config,
	const std::shared_ptr<GoalState>& state)
{
	auto ofKind = std::dynamic_pointer_cast<const Config>(config);
	return ofKind ? std::make_unique<Goal<Config, Metric>>(std::move(ofKind), state) : nullptr;
}

} // namespace

std::unique_ptr<IGoal> CharacterSkinGoalFactory::Create(CharacterSkinId characterSkinId,
	std::shared_ptr<GoalState> goalState)
{
	AssertUtils::NotEmpty(characterSkinId, "characterSkinId");
	AssertUtils::NotNull(goalState, "goalState");
	auto& unlockers = Need(_provider.Get().CharacterSkinUnlockerSet, "CharacterSkinUnlockerSet");
	// The pointer form of the cast gives null for another unlocker kind, so that case and a
	// missing goal end in the same exception.
	auto* unlocker = dynamic_cast<const CharacterSkinGoalUnlockerConfig*>(
		&unlockers.GetCharacterSkinUnlockerConfig(characterSkinId));
	if (!unlocker || !unlocker->Goal)
		throw InvalidOperationException(Format("The character skin unlocker configuration for skin {0} doesn't "
			"contains goal configuration.", characterSkinId));

	std::shared_ptr<const IGoalConfig> config = unlocker->Goal.Share();
	// The instantiations have the same signature, so their addresses can stand in one list. A new
	// goal kind needs a Counts overload and an entry here; without the entry, its configuration
	// ends in the exception below.
	for (auto* tryMake : {TryMake<CompleteMissionGoalConfig, CompleteMissionMetric>,
			TryMake<OpenLootBoxGoalConfig, OpenLootBoxMetric>, TryMake<KillEnemyGoalConfig, KillEnemyMetric>,
			TryMake<CompleteArenaGoalConfig, CompleteArenaMetric>})
		if (std::unique_ptr<IGoal> goal = tryMake(config, goalState))
			return goal;
	throw NotImplementedException(
		Format("The goal configuration of type {0} is not supported.", KindName(*config)));
}

} // namespace rooftop
