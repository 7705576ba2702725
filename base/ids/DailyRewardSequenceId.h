/*
 * Defines the ids of reward calendars and lists the known ones in `All`.
 */
#pragma once

#include "base/ids/Id.h"

#include <array>

namespace rooftop {

// A calendar of daily rewards.
struct DailyRewardSequenceId : Id<DailyRewardSequenceId>
{
	using Id::Id;

	static const DailyRewardSequenceId Weekly;

	static const std::array<DailyRewardSequenceId, 1> All;
};

inline const DailyRewardSequenceId
	DailyRewardSequenceId::Weekly("Weekly");

// Must follow `Weekly`, which it copies; before that is set, the copy would be a missing id.
inline const std::array<DailyRewardSequenceId, 1> DailyRewardSequenceId::All{Weekly};

} // namespace rooftop
