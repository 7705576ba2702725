#pragma once

#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"

#include <optional>

namespace rooftop {

class Gadget;

// The gadgets that the player has.
class IGadgetProvider
{
public:
	virtual ~IGadgetProvider() = default;

	virtual std::optional<Gadget> Find(GadgetId gadgetId) const = 0;
	virtual std::optional<Gadget> Find(SkillId skillId) const = 0; // whose skill it is
};

} // namespace rooftop
