#pragma once

#include <string_view>

namespace rooftop {

class IButtonVisibilityConfiguration
{
public:
	virtual ~IButtonVisibilityConfiguration() = default;

	virtual bool IsButtonVisible(int currentCampaignLevel, std::string_view buttonFamily) const = 0;

	// Whether nothing is configured for the family, so that its buttons stay as they are.
	virtual bool IsButtonCheckExcluded(std::string_view buttonFamily) const = 0;
};

} // namespace rooftop
