#pragma once

#include "base/ids/GadgetId.h"

namespace rooftop {

struct GadgetSignal
{
	rooftop::GadgetId GadgetId;
};

// Also told when the player has the gadget already.
struct GadgetObtainedSignal : GadgetSignal {};

struct GadgetEquippedSignal : GadgetSignal {};

// Also told of a gadget that another one of its family replaces.
struct GadgetUnequippedSignal : GadgetSignal {};

} // namespace rooftop
