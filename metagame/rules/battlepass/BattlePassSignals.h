/*
 * Defines the messages that tell listeners about battle pass experience, levels, rewards and
 * premium. Three of them extend the general progression signals, so that a listener can tell the
 * battle pass from other progressions by type. They are plain values, compared field by field.
 */
#pragma once

#include "metagame/rules/progress/ProgressionSignals.h"

namespace rooftop {

struct BattlePassCounterExperienceEarnedSignal : ProgressionCounterExperienceEarnedSignal
{
	friend bool operator==(const BattlePassCounterExperienceEarnedSignal&,
		const BattlePassCounterExperienceEarnedSignal&) = default;

	DESCRIBED(BattlePassCounterExperienceEarnedSignal)
};

struct BattlePassExperienceChangedSignal : ProgressionExperienceChangedSignal
{
	friend bool operator==(const BattlePassExperienceChangedSignal&,
		const BattlePassExperienceChangedSignal&) = default;

	DESCRIBED(BattlePassExperienceChangedSignal)
};

struct BattlePassLevelChangedSignal
{
	int OldLevel = 0;
	int NewLevel = 0;
	// The type is qualified because the member bears the same name and would otherwise hide it.
	rooftop::ProgressionCounterId ProgressionCounterId;

	friend bool operator==(const BattlePassLevelChangedSignal&, const BattlePassLevelChangedSignal&) = default;

	DESCRIBED(BattlePassLevelChangedSignal)
};

// Fired by the screen on which the reward was collected.
struct BattlePassRewardCollectedSignal : ProgressionRewardCollectedSignal
{
	// Takes part in the comparison, so signals that agree in the inherited fields still differ
	// between the two rows.
	bool IsPremium = false;

	friend bool operator==(const BattlePassRewardCollectedSignal&,
		const BattlePassRewardCollectedSignal&) = default;

	DESCRIBED(BattlePassRewardCollectedSignal)
};

// The second row of rewards is the player's, however he got it.
struct BattlePassPremiumActivatedSignal
{
	// There are no fields, so two of these are always equal.
	friend bool operator==(const BattlePassPremiumActivatedSignal&, const BattlePassPremiumActivatedSignal&) = default;
};

} // namespace rooftop
