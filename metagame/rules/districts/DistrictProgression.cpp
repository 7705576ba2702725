/*
 * Fits the general Progression to a district. The id in the saved state leads to the district's
 * configuration, which answers the questions about levels, rewards and counters. The counters are
 * kept in a cache outside this object, while collected rewards go into the log of the shared
 * state. The Send methods turn changes of progress into the district's own signals.
 */
#include "metagame/rules/districts/DistrictProgression.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/progress/DistrictProgressionConfig.h"
#include "metagame/config/progress/IDistrictProgressionConfigProvider.h"
#include "metagame/config/progress/IDistrictProgressionConfiguration.h"
#include "metagame/config/world/IDistrictConfiguration.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/progress/IDistrictProgressionCounterFactory.h"
#include "metagame/rules/progress/IProgressionCounter.h"
#include "metagame/state/DistrictProgressionSetState.h"

namespace rooftop {

// The base is initialised first and gets the state as it is; the move into _state comes after
// that. Moving it in the base's argument could leave _state null.
DistrictProgression::DistrictProgression(std::shared_ptr<DistrictProgressionState> state,
	const IDistrictProgressionConfiguration& progressions, const ICampaignLevelProvider& campaign,
	IDistrictProgressionCounterFactory& counters, const IDistrictConfiguration& districts,
	const IDistrictProgressionConfigProvider& configs, ISignalObserver& signals, EntityCache& cache)
	: Progression(state, campaign), _state(std::move(state)), _progressions(&progressions), _counters(&counters),
	_districts(&districts), _configs(&configs), _signals(&signals), _cache(&cache) {}

DistrictId DistrictProgression::DistrictId() const { return _state->DistrictId; }
const IDistrictInfo& DistrictProgression::DistrictInfo() const { return _districts->GetDistrictInfo(DistrictId()); }

const IProgressionUnitStandInfo& DistrictProgression::UnitStandInfo() const
{
	return _progressions->GetUnitStandInfo(DistrictId());
}

const IDistrictProgressionViewInfo& DistrictProgression::ViewInfo() const
{
	return _progressions->GetViewInfo(DistrictId());
}

// Looked up by id on every call, so the queries here that pass Config() all work from the same
// district's settings.
const DistrictProgressionConfig& DistrictProgression::Config() const { return _configs->Get(DistrictId()); }

ProgressionLevelInfo DistrictProgression::GetLevelInfo(int experience) const
{
	return _progressions->GetLevelInfo(experience, Config());
}

int DistrictProgression::GetLevelExperienceRequired(int level) const
{
	return _progressions->GetExperienceRequired(level, Config());
}

Progression::Counters DistrictProgression::AllCounters() const
{
	// The counters are created on the first request for a district and found in the cache after
	// that. Another DistrictProgression with the same cache and district thus gets the same ones,
	// not a second set with its own progress.
	auto counters = _cache->DistrictCounters.find(DistrictId());
	if (counters == _cache->DistrictCounters.end())
		counters = _cache->DistrictCounters.emplace(DistrictId(), CreateCounters()).first;
	// Valid on both paths: after a miss the iterator points to the entry that was just added.
	return counters->second;
}

const List<Owned<ProgressionLevelConfig>>& DistrictProgression::AllRewards() const
{
	return _progressions->GetAllRewards(Config());
}

const List<CollectRewardLogEntry>& DistrictProgression::CollectedRewardsLog() const
{
	return _state->CollectedRewardsLog;
}

std::vector<const IProgressionRewardInfo*> DistrictProgression::HighlightedRewards() const
{
	std::vector<const IProgressionRewardInfo*> highlighted;
	// The result points into the configuration's records and owns nothing, so it mustn't be kept
	// longer than they are.
	for (const ProgressionLevelConfig& reward : Records(AllRewards()))
		if (reward.IsHighlighted)
			highlighted.push_back(&reward);
	return highlighted;
}

bool DistrictProgression::IsRewardNeededWatchAd(int rewardLevel) const
{
	// Once everything is collected the answer is false for any level, and GetReward isn't called.
	return !IsAllRewardsCollected() && GetReward(rewardLevel).IsAdWatch;
}

void DistrictProgression::CollectReward(bool useAlternateReward, int rewardLevel)
{
	// Refused before the log is touched, so a failed attempt leaves no trace.
	if (!CanCollectReward(rewardLevel))
		throw InvalidOperationException("Can't collect current reward now.");
	// Only records the level and which variant was taken. Giving the content and saving are left
	// to the caller.
	_state->CollectedRewardsLog.Add({rewardLevel, useAlternateReward});
}

int DistrictProgression::CampaignLevelRequiredForUnlock() const { return Config().CampaignLevelRequiredForUnlock; }
int DistrictProgression::MaxExperience() const { return _progressions->GetMaxExperience(Config()); }

std::vector<const IProgressionCounterConfig*> DistrictProgression::CounterConfigs() const
{
	return _progressions->GetAllCounters(Config());
}

std::shared_ptr<IProgressionCounter> DistrictProgression::CreateCounter(
	std::shared_ptr<ProgressionCounterState> state) const
{
	// The district's id goes along, so that the factory knows whose counter it makes.
	return _counters->Create(std::move(state), DistrictId());
}

void DistrictProgression::SendProgressionCounterExperienceEarnedSignal(int experienceEarned,
	ProgressionCounterId counterId)
{
	// The inner braces fill the inherited part of the signal. No district is passed here, unlike
	// in the two signals below.
	_signals->Fire(DistrictProgressionCounterExperienceEarnedSignal{{experienceEarned, counterId}});
}

void DistrictProgression::SendExperienceChangedSignal(int oldExperience, int newExperience,
	ProgressionCounterId counterId)
{
	// The inherited part takes the old value before the new one; the district follows outside the
	// inner braces.
	_signals->Fire(DistrictProgressionExperienceChangedSignal{{oldExperience, newExperience, counterId},
		DistrictId()});
}

void DistrictProgression::SendLevelChangedSignal(int oldLevel, int newLevel, ProgressionCounterId counterId)
{
	// Here the district comes first and there are no inner braces. Both levels are plain ints, so
	// swapping them would compile without complaint.
	_signals->Fire(DistrictProgressionLevelChangedSignal{DistrictId(), oldLevel, newLevel, counterId});
}

} // namespace rooftop
