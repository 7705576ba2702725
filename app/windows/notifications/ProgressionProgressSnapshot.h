/*
 * Carries the state before and after a gain, with a type for each kind of progression.
 */
#pragma once

#include "base/ids/DistrictId.h"
#include "metagame/info/ProgressionLevelInfo.h"

namespace rooftop {

// One gain of experience.
struct ProgressionProgressSnapshot
{
	virtual ~ProgressionProgressSnapshot() = default;

	ProgressionLevelInfo Before;
	ProgressionLevelInfo After;
	int ExperienceDifference = 0;
};

struct BattlePassProgressSnapshot : ProgressionProgressSnapshot
{
};

struct DistrictProgressionProgressSnapshot : ProgressionProgressSnapshot
{
	// The type is qualified because the member bears the same name.
	rooftop::DistrictId DistrictId;
};

} // namespace rooftop
