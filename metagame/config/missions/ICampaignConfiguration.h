#pragma once

#include "base/List.h"
#include "base/Owned.h"

namespace rooftop {

struct CampaignChainOverrideConfig;

class ICampaignConfiguration
{
public:
	virtual ~ICampaignConfiguration() = default;

	// The chains of the campaign in the order in which they are played.
	virtual const List<Owned<CampaignChainOverrideConfig>>& CampaignChainOverrideSet() const = 0;
};

} // namespace rooftop
