/*
 * Gives read access to the environments that stand for some campaign levels only.
 */
#pragma once

#include "base/records/List.h"
#include "base/records/Owned.h"

namespace rooftop {

struct EnvironmentByCampaignLevelConfig;

class IEnvironmentByCampaignLevelSetConfiguration
{
public:
	virtual ~IEnvironmentByCampaignLevelSetConfiguration() = default;

	// Returned by reference: the list belongs to the implementation's source.
	virtual const List<Owned<EnvironmentByCampaignLevelConfig>>& EnvironmentByCampaignLevelConfigs() const = 0;
};

} // namespace rooftop
