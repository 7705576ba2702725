#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// One phase as a mission's author wrote it, or as the mission itself made it. There is one class for each kind.
class IPhaseConfig : public Polymorphic
{
public:
	DESCRIBED(IPhaseConfig)
};

} // namespace rooftop
