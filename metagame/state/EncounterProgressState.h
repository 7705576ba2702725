#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct EncounterProgressState
{
	int ActivationAmount = 0; // also the id of the current activation
	int CompleteAmount = 0;

	DESCRIBED(EncounterProgressState)
};

} // namespace rooftop
