/*
 * Runs the experience rules that progressions share, on a saved experience record. A metric goes
 * to each counter, what a counter earns goes to Earn, and Earn updates the total and sends the
 * signals. Subclasses supply the counters, limits, levels and signals. RefreshCounters must have
 * added the records before CreateCounters looks for them.
 */
#include "metagame/rules/progress/Progression.h"

#include "base/AssertUtils.h"
#include "base/maths/Saturate.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"
#include "metagame/rules/game/AddMissing.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/progress/IProgressionCounter.h"
#include "metagame/state/ExperienceState.h"

namespace rooftop {

Progression::Progression(std::shared_ptr<ExperienceState> state, const ICampaignLevelProvider& campaign)
	: _state(std::move(state)), _campaign(&campaign)
{
	AssertUtils::NotNull(_state, "state");
}

int Progression::Experience() const { return _state->Experience; }
// Worked out on each call, not stored. The required level itself is enough: with 5 required, level
// 5 unlocks.
bool Progression::IsUnlocked() const { return _campaign->CurrentLevel() >= CampaignLevelRequiredForUnlock(); }
bool Progression::ProgressionScreenShown() const { return _state->ProgressionScreenShown; }
void Progression::ShowScreen() { _state->ProgressionScreenShown = true; }

std::shared_ptr<const IProgressionCounterInfo> Progression::GetCounter(ProgressionCounterId counterId) const
{
	for (std::shared_ptr<IProgressionCounter>& counter : AllCounters())
		if (counter->Id() == counterId)
			return std::move(counter);
	throw InvalidOperationException(Format("Cannot find counter with id {0}", counterId));
}

bool Progression::ConsumeMetric(const IGameMetric& metric)
{
	bool isConsumed = false;
	// Doesn't stop at the first taker, so one metric can feed several counters. An earned 0 still
	// counts as consumed, since only an empty result means refusal.
	for (const std::shared_ptr<IProgressionCounter>& counter : AllCounters())
		if (std::optional<int> earned = counter->ConsumeMetric(metric))
		{
			Earn(*earned, counter->Id());
			isConsumed = true;
		}
	return isConsumed;
}

void Progression::Earn(int experience, ProgressionCounterId counterId)
{
	if (experience > 0)
		SendProgressionCounterExperienceEarnedSignal(experience, counterId);
	if (!IsUnlocked())
		return;

	int oldExperience = Experience();
	// Taken before the total changes, to compare with afterwards.
	int oldLevel = LevelInfo().Level;
	const int most = std::max(oldExperience, MaxExperience()); // the studio may have lowered it since
	// With a maximum of 1000, 950 plus 100 gives 1000. A total of 1200 from before the maximum
	// fell stays 1200, and no change is signalled.
	_state->Experience = std::clamp(SaturatedAdd(oldExperience, experience), 0, most);
	if (Experience() != oldExperience)
		SendExperienceChangedSignal(oldExperience, Experience(), counterId);
	// One signal covers the whole jump, even over several levels.
	if (int newLevel = LevelInfo().Level; newLevel != oldLevel)
		SendLevelChangedSignal(oldLevel, newLevel, counterId);
}

void Progression::RefreshCounters()
{
	std::vector<ProgressionCounterId> ids;
	for (const IProgressionCounterConfig* counter : CounterConfigs())
		ids.push_back(counter->Id);
	AddMissing(_state->Counters, &ProgressionCounterState::Id, ids);
}

Progression::Counters Progression::CreateCounters() const
{
	Counters counters;
	// Driven by the configuration, so a saved record that is no longer configured gets no counter.
	for (const IProgressionCounterConfig* config : CounterConfigs())
	{
		auto isOfConfig = [&](const Owned<ProgressionCounterState>& state) { return state->Id == config->Id; };
		auto state = std::ranges::find_if(_state->Counters, isOfConfig);
		if (state == _state->Counters.end())
			throw InvalidOperationException(Format("Counter {0} has no record yet", config->Id));
		// The counter shares the saved record, so what it counts lands in the state.
		counters.push_back(CreateCounter(state->Share()));
	}
	return counters;
}

} // namespace rooftop
