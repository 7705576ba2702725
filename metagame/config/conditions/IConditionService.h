#pragma once

namespace rooftop {

struct IConditionConfig;

class IConditionService
{
public:
	virtual ~IConditionService() = default;

	// Whether the condition holds now.
	virtual bool Check(const IConditionConfig& config) = 0;
};

} // namespace rooftop
