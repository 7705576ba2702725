/*
 * Extends a general progression with its district, the stand of its units and the look of its
 * screen.
 */
#pragma once

#include "base/ids/DistrictId.h"
#include "metagame/config/progress/ProgressionConfig.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/info/IProgressionUnitStandInfo.h"

namespace rooftop {

// Adds no data of its own: the members come from the info type, and this type makes them a
// described record.
struct ProgressionUnitStandConfig : IProgressionUnitStandInfo
{
	DESCRIBED(ProgressionUnitStandConfig)
};

struct DistrictProgressionViewConfig : IDistrictProgressionViewInfo
{
	DESCRIBED(DistrictProgressionViewConfig)
};

struct DistrictProgressionConfig : ProgressionConfig
{
	rooftop::DistrictId DistrictId;
	// Either part can be absent, so readers go through Need.
	Owned<ProgressionUnitStandConfig> UnitStandConfig;
	Owned<DistrictProgressionViewConfig> ViewConfig;

	DESCRIBED(DistrictProgressionConfig)
};

} // namespace rooftop
