#pragma once

#include "base/ids/GadgetId.h"

#include <memory>

namespace rooftop {

class Gadget;
struct GadgetState;

class IGadgetFactory
{
public:
	virtual ~IGadgetFactory() = default;

	// A gadget with a record of its own. The player now has its default skills.
	virtual Gadget Create(GadgetId gadgetId) = 0;

	virtual Gadget Create(std::shared_ptr<GadgetState> gadgetState) = 0;
};

} // namespace rooftop
