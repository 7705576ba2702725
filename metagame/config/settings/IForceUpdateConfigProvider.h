/*
 * Supplies the update rule separately from the game configuration.
 */
#pragma once

namespace rooftop {

struct ForceUpdateConfig;

class IForceUpdateConfigProvider
{
public:
	virtual ~IForceUpdateConfigProvider() = default;

	virtual const ForceUpdateConfig& Get() = 0;
};

} // namespace rooftop
