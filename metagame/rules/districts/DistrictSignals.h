/*
 * Defines the events that districts send, as plain values that can be copied. Where a general
 * progression signal exists, the district's version derives from it and mostly adds the id of the
 * district. A field added here also belongs in the matching description in the source file.
 */
#pragma once

#include "base/ids/DistrictId.h"
#include "metagame/rules/progress/ProgressionSignals.h"

namespace rooftop {

// The player went into another district.
struct PlayerDistrictChangedSignal
{
	// The namespace is needed because the field has the same name as its type.
	rooftop::DistrictId DistrictId;
};

// Adds no data; it is the separate type that marks the experience as earned in a district.
struct DistrictProgressionCounterExperienceEarnedSignal : ProgressionCounterExperienceEarnedSignal
{
	friend bool operator==(const DistrictProgressionCounterExperienceEarnedSignal&,
		const DistrictProgressionCounterExperienceEarnedSignal&) = default;

	DESCRIBED(DistrictProgressionCounterExperienceEarnedSignal)
};

struct DistrictProgressionExperienceChangedSignal : ProgressionExperienceChangedSignal
{
	rooftop::DistrictId DistrictId;

	// The default comparison includes the base, so two signals are equal only if the inherited
	// fields match as well.
	friend bool operator==(const DistrictProgressionExperienceChangedSignal&,
		const DistrictProgressionExperienceChangedSignal&) = default;

	DESCRIBED(DistrictProgressionExperienceChangedSignal)
};

// Has no base signal, so it carries the counter's id and both levels itself.
struct DistrictProgressionLevelChangedSignal
{
	rooftop::DistrictId DistrictId;
	int OldLevel = 0;
	int NewLevel = 0;
	rooftop::ProgressionCounterId ProgressionCounterId;

	friend bool operator==(const DistrictProgressionLevelChangedSignal&,
		const DistrictProgressionLevelChangedSignal&) = default;

	DESCRIBED(DistrictProgressionLevelChangedSignal)
};

// Filled as {{rewardLevel, given}, districtId}: the inner braces are the base, so the order of the
// fields matters.
struct DistrictProgressionRewardCollectedSignal : ProgressionRewardCollectedSignal
{
	rooftop::DistrictId DistrictId;

	friend bool operator==(const DistrictProgressionRewardCollectedSignal&,
		const DistrictProgressionRewardCollectedSignal&) = default;

	DESCRIBED(DistrictProgressionRewardCollectedSignal)
};

} // namespace rooftop
