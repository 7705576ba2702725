/*
 * Takes an action's config and carries it out, returning no result.
 */
#pragma once

namespace rooftop {

struct IActionConfig;

class IActionService
{
public:
	virtual ~IActionService() = default;

	virtual void Execute(const IActionConfig& config) = 0;
};

} // namespace rooftop
