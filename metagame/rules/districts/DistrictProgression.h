/*
 * Joins the general progression logic and the reward track over the saved state of one district.
 * The two bases reach what is particular to districts through the overrides here: level bounds,
 * counters, rewards, the log of collected ones and the signals to send.
 * DistrictProgressionProvider builds a new object for each request around the shared state, so
 * whatever has to outlast a call belongs in that state or in EntityCache, not in a new field.
 */
#pragma once

#include "base/ids/DistrictId.h"
#include "metagame/rules/game/ISignalObserver.h"
#include "metagame/rules/progress/Progression.h"
#include "metagame/rules/progress/RewardTrack.h"

namespace rooftop {

class IDistrictConfiguration;
class IDistrictProgressionConfigProvider;
class IDistrictProgressionConfiguration;
class IDistrictProgressionCounterFactory;
struct DistrictProgressionConfig;
struct DistrictProgressionState;
struct EntityCache;
struct IDistrictInfo;
struct IDistrictProgressionViewInfo;
struct IProgressionRewardInfo;
struct IProgressionUnitStandInfo;
struct ProgressionLevelConfig;

// The experience that is earned in a district, and the rewards of its levels.
class DistrictProgression final : public Progression, public RewardTrack<ProgressionLevelConfig>
{
public:
	DistrictProgression(std::shared_ptr<DistrictProgressionState> state,
		const IDistrictProgressionConfiguration& progressions, const ICampaignLevelProvider& campaign,
		IDistrictProgressionCounterFactory& counters, const IDistrictConfiguration& districts,
		const IDistrictProgressionConfigProvider& configs, ISignalObserver& signals, EntityCache& cache);

	// The type is written with its namespace because the method of the same name hides it inside
	// the class.
	rooftop::DistrictId DistrictId() const;
	const IDistrictInfo& DistrictInfo() const;
	const IProgressionUnitStandInfo& UnitStandInfo() const;
	const IDistrictProgressionViewInfo& ViewInfo() const;
	const DistrictProgressionConfig& Config() const;

	// The experience is a parameter, so a level can be worked out for an amount other than the
	// current one.
	ProgressionLevelInfo GetLevelInfo(int experience) const override;
	int GetLevelExperienceRequired(int level) const override;

	// The same objects for everybody, from their first use to the end of the run.
	Counters AllCounters() const override;

	const List<Owned<ProgressionLevelConfig>>& AllRewards() const override;
	const List<CollectRewardLogEntry>& CollectedRewardsLog() const override;
	std::vector<const IProgressionRewardInfo*> HighlightedRewards() const;
	bool IsRewardNeededWatchAd(int rewardLevel) const; // false once all rewards are collected
	// The caller picks the main or the alternate reward and hands out the content itself, as
	// DistrictProgressionService::CollectReward does.
	void CollectReward(bool useAlternateReward, int rewardLevel); // only writes it down

protected:
	// Worked out from LevelInfo on each call, so there is no stored level here to keep in step.
	int ReachedLevel() const override { return LevelInfo().Level; }
	int CampaignLevelRequiredForUnlock() const override;
	int MaxExperience() const override;
	std::vector<const IProgressionCounterConfig*> CounterConfigs() const override;
	std::shared_ptr<IProgressionCounter> CreateCounter(
		std::shared_ptr<ProgressionCounterState> state) const override;

	void SendProgressionCounterExperienceEarnedSignal(int experienceEarned,
		ProgressionCounterId counterId) override;
	void SendExperienceChangedSignal(int oldExperience, int newExperience,
		ProgressionCounterId counterId) override;
	void SendLevelChangedSignal(int oldLevel, int newLevel, ProgressionCounterId counterId) override;

private:
	std::shared_ptr<DistrictProgressionState> _state;
	// Plain pointers, since reference members would rule out assignment. None of these objects is
	// owned, and they must outlive this one.
	const IDistrictProgressionConfiguration* _progressions;
	IDistrictProgressionCounterFactory* _counters;
	const IDistrictConfiguration* _districts;
	const IDistrictProgressionConfigProvider* _configs;
	ISignalObserver* _signals;
	EntityCache* _cache;
};

} // namespace rooftop
