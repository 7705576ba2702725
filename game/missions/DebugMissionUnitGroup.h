#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Enemies of a mission that a tester puts together.
struct DebugMissionUnitGroup
{
	std::string UnitId;
	int Count = 0;
	bool OverrideUnitHealth = false;
	int UnitHealth = 0; // otherwise their own

	DESCRIBED(DebugMissionUnitGroup)
};

} // namespace rooftop
