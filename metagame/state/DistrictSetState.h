#pragma once

#include "base/Describe.h"
#include "base/ids/DistrictId.h"

namespace rooftop {

struct DistrictState
{
	rooftop::DistrictId DistrictId;

	DESCRIBED(DistrictState)
};

struct DistrictSetState
{
	List<Owned<DistrictState>> Districts = Empty;

	DESCRIBED(DistrictSetState)
};

} // namespace rooftop
