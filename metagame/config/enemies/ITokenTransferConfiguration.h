/*
 * Gives the cost of a token transfer without exposing its config.
 */
#pragma once

namespace rooftop {

class ITokenTransferConfiguration
{
public:
	virtual ~ITokenTransferConfiguration() = default;

	virtual float TokenTransferCost() const = 0;
};

} // namespace rooftop
