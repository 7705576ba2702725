/*
 * Turns the suitcase info into a described record without adding fields.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/info/ISuitcaseInfo.h"

namespace rooftop {

struct SuitcaseConfig : ISuitcaseInfo
{
	DESCRIBED(SuitcaseConfig)
};

} // namespace rooftop
