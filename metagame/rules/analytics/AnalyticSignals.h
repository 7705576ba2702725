#pragma once

#include "base/ids/DistrictId.h"
#include "metagame/core/MissionFamily.h"

#include <optional>
#include <string>

namespace rooftop {

// Cash was spent or earned; the source tells which.
struct CashFlowAnalyticSignal
{
	std::string Source;
	int Amount = 0;                                      // never 0
	std::string Details;                                 // the item, ad placement, mission, level or day
	std::optional<MissionFamily> MissionFamilyCompleted; // when the skills were offered after a mission
	rooftop::DistrictId DistrictId;
};

struct SupporterGiftAnalyticSignal {};

} // namespace rooftop
