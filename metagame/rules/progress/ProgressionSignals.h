#pragma once

#include "base/ids/ProgressionCounterId.h"
#include "metagame/contents/IContent.h"

namespace rooftop {

// What the signals of districts and of the battle pass have in common.

struct ProgressionCounterExperienceEarnedSignal
{
	int ExperienceEarned = 0;
	rooftop::ProgressionCounterId ProgressionCounterId;

	friend bool operator==(const ProgressionCounterExperienceEarnedSignal&,
		const ProgressionCounterExperienceEarnedSignal&) = default;

	DESCRIBED(ProgressionCounterExperienceEarnedSignal)
};

struct ProgressionExperienceChangedSignal
{
	int OldExperience = 0;
	int NewExperience = 0;
	rooftop::ProgressionCounterId ProgressionCounterId; // that earned it

	friend bool operator==(const ProgressionExperienceChangedSignal&,
		const ProgressionExperienceChangedSignal&) = default;

	DESCRIBED(ProgressionExperienceChangedSignal)
};

struct ProgressionRewardCollectedSignal
{
	int Level = 0;
	std::shared_ptr<const IContent> Reward; // what was given; null if nothing

	friend bool operator==(const ProgressionRewardCollectedSignal&,
		const ProgressionRewardCollectedSignal&) = default;

	DESCRIBED(ProgressionRewardCollectedSignal)
};

} // namespace rooftop
