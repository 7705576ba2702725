/*
 * Decides for two kinds of skins when they can be bought: one asks its goal, the other a flag in
 * its saved record. Both learn of progress through ConsumeMetric, whose answer tells whether the
 * metric counted.
 */
#include "metagame/rules/skins/CharacterSkinUnlockers.h"

#include "metagame/rules/skins/ICharacterSkinGoalFactory.h"
#include "metagame/rules/skins/IGoal.h"
#include "metagame/state/CharacterSkinUnlockerSetState.h"

namespace rooftop {

// The goal is made for the skin named in the state, not in the config, and counts in the state's
// own goal record.
CharacterSkinGoalUnlocker::CharacterSkinGoalUnlocker(
	std::shared_ptr<const CharacterSkinGoalUnlockerConfig> info, const CharacterSkinGoalUnlockerState& state,
	ICharacterSkinGoalFactory& goals)
	: CharacterSkinUnlocker(std::move(info)), _goal(goals.Create(state.CharacterSkinId, state.Goal.Share()))
{
}

CharacterSkinGoalUnlocker::~CharacterSkinGoalUnlocker() = default;

bool CharacterSkinGoalUnlocker::CanUnlock() const { return _goal->IsReached(); }

bool CharacterSkinGoalUnlocker::ConsumeMetric(const IGameMetric& metric)
{
	return _goal->ConsumeMetric(metric);
}

CharacterSkinProgressionRewardUnlocker::CharacterSkinProgressionRewardUnlocker(
	std::shared_ptr<const CharacterSkinProgressionRewardUnlockerConfig> info,
	std::shared_ptr<CharacterSkinProgressionRewardUnlockerState> state)
	: CharacterSkinUnlocker(std::move(info)), _state(std::move(state))
{
}

bool CharacterSkinProgressionRewardUnlocker::CanUnlock() const { return _state->CanUnlock; }

bool CharacterSkinProgressionRewardUnlocker::ConsumeMetric(const IGameMetric& metric)
{
	auto* collected = std::get_if<CharacterSkinProgressionRewardCollectedMetric>(&metric);
	// Metrics of another kind give null here; those and rewards of another skin leave the flag
	// alone.
	if (!collected || collected->CharacterSkinId != CharacterSkinId())
		return false;
	// Collecting the same reward again changes nothing but still answers true.
	_state->CanUnlock = true;
	return true;
}

} // namespace rooftop
