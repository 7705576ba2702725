#pragma once

#include "base/List.h"
#include "base/Owned.h"

namespace rooftop {

struct EnvironmentByCampaignLevelConfig;

class IEnvironmentByCampaignLevelSetConfiguration
{
public:
	virtual ~IEnvironmentByCampaignLevelSetConfiguration() = default;

	virtual const List<Owned<EnvironmentByCampaignLevelConfig>>& EnvironmentByCampaignLevelConfigs() const = 0;
};

} // namespace rooftop
