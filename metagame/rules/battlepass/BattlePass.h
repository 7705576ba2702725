/*
 * Holds the battle pass as a light value over shared state. Copies, such as the one inside a
 * BattlePassSequence, point to the same BattlePassState and services, so what one changes there
 * the others see. The public part serves callers with levels, tracks and counters, while the
 * protected overrides fill in what Progression leaves to its subclass.
 */
#pragma once

#include "base/ids/BattlePassSequenceId.h"
#include "metagame/rules/game/ISignalObserver.h"
#include "metagame/rules/progress/Progression.h"

namespace rooftop {

// Including its header here would be circular, as BattlePassSequence holds a BattlePass by value.
// Code that calls GetSequence has to include BattlePassSequence.h itself.
class BattlePassSequence;
class IBattlePassCounterFactory;
class IBattlePassSequenceConfiguration;
struct BattlePassSequenceConfig;
struct BattlePassState;

// The experience that is earned everywhere. The levels of the free track count for both tracks of rewards.
class BattlePass final : public Progression
{
public:
	BattlePass(std::shared_ptr<BattlePassState> state, const IBattlePassSequenceConfiguration& configuration,
		const ICampaignLevelProvider& campaign, IBattlePassCounterFactory& counters, ISignalObserver& signals);

	bool IsPremiumActivated() const;
	BattlePassSequence GetSequence(BattlePassSequenceId battlePassSequenceId) const;
	int FindMinimumRewardLevel() const; // to be collected next, on all tracks that the player has
	bool IsAnyRewardCollected() const;  // on the free track
	void ShowProgressionScreen() { ShowScreen(); }

	ProgressionLevelInfo GetLevelInfo(int experience) const override;
	int GetLevelExperienceRequired(int level) const override;
	Counters AllCounters() const override { return CreateCounters(); }

protected:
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
	const BattlePassSequenceConfig& Levels() const;

	std::shared_ptr<BattlePassState> _state;
	// Not owned, like the two below: they must outlive the pass and its copies.
	const IBattlePassSequenceConfiguration* _configuration;
	// Not a pointer to const, so that CreateCounter, though const, can call Create on it.
	IBattlePassCounterFactory* _counters;
	ISignalObserver* _signals;
};

} // namespace rooftop
