#pragma once

#include "metagame/config/settings/ForceUpdateConfig.h"

namespace rooftop {

class IForceUpdateConfigModifier
{
public:
	virtual ~IForceUpdateConfigModifier() = default;

	// What the studio asks for from afar; the source where it asks for nothing.
	virtual ForceUpdateConfig Modify(const ForceUpdateConfig& source) = 0;
};

} // namespace rooftop
