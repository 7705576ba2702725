/*
 * Keeps a list of districts, of which nothing but the id is saved.
 */
#pragma once

#include "base/ids/DistrictId.h"
#include "base/records/Describe.h"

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
