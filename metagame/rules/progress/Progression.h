#pragma once

#include "base/ids/ProgressionCounterId.h"
#include "metagame/info/ProgressionLevelInfo.h"
#include "metagame/rules/metrics/IGameMetric.h"

#include <memory>
#include <vector>

namespace rooftop {

class ICampaignLevelProvider;
class IProgressionCounter;
class IProgressionCounterInfo;
struct ExperienceState;
struct IProgressionCounterConfig;
struct ProgressionCounterState;

// Experience that counters earn, and the levels that it reaches. Districts and the battle pass have one each. Whoever
// changes it saves the game.
class Progression
{
public:
	using Counters = std::vector<std::shared_ptr<IProgressionCounter>>;

	virtual ~Progression() = default;

	int Experience() const;
	ProgressionLevelInfo LevelInfo() const { return GetLevelInfo(Experience()); }
	virtual ProgressionLevelInfo GetLevelInfo(int experience) const = 0;
	virtual int GetLevelExperienceRequired(int level) const = 0; // in total, from the start

	virtual Counters AllCounters() const = 0;
	std::shared_ptr<const IProgressionCounterInfo> GetCounter(ProgressionCounterId counterId) const;

	bool IsUnlocked() const; // by the campaign level alone
	bool ProgressionScreenShown() const;
	void ShowScreen();

	// Offers the metric to all counters and tells whether one of them took it. Before the progression is unlocked they
	// count, but earn nothing.
	bool ConsumeMetric(const IGameMetric& metric);

	// Adds records for counters that are new. Must be done before counters are asked for.
	void RefreshCounters();

protected:
	Progression(std::shared_ptr<ExperienceState> state, const ICampaignLevelProvider& campaign);

	// New counters over the saved records, in authored order.
	Counters CreateCounters() const;

	virtual int CampaignLevelRequiredForUnlock() const = 0;
	virtual int MaxExperience() const = 0;
	virtual std::vector<const IProgressionCounterConfig*> CounterConfigs() const = 0;
	virtual std::shared_ptr<IProgressionCounter> CreateCounter(std::shared_ptr<ProgressionCounterState> state) const = 0;

	virtual void SendProgressionCounterExperienceEarnedSignal(int experienceEarned,
		ProgressionCounterId counterId) = 0;
	virtual void SendExperienceChangedSignal(int oldExperience, int newExperience,
		ProgressionCounterId counterId) = 0;
	virtual void SendLevelChangedSignal(int oldLevel, int newLevel, ProgressionCounterId counterId) = 0;

private:
	void Earn(int experience, ProgressionCounterId counterId);

	std::shared_ptr<ExperienceState> _state;
	const ICampaignLevelProvider* _campaign;
};

} // namespace rooftop
