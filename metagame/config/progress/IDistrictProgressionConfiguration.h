/*
 * Adds to the general progression questions those that need a district: how its units stand and
 * how its screen looks. Both return references, so an implementation has no way to answer with
 * null.
 */
#pragma once

#include "base/ids/DistrictId.h"
#include "metagame/config/progress/IProgressionConfiguration.h"

namespace rooftop {

struct IDistrictProgressionViewInfo;
struct IProgressionUnitStandInfo;

class IDistrictProgressionConfiguration : public IProgressionConfiguration
{
public:
	virtual const IProgressionUnitStandInfo& GetUnitStandInfo(DistrictId districtId) const = 0;
	virtual const IDistrictProgressionViewInfo& GetViewInfo(DistrictId districtId) const = 0;
};

} // namespace rooftop
