/*
 * Holds one optional time mode, which is empty until something sets it.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/core/TimeMode.h"

namespace rooftop {

struct EnvironmentState
{
	std::optional<rooftop::TimeMode> TimeMode;

	DESCRIBED(EnvironmentState)
};

} // namespace rooftop
