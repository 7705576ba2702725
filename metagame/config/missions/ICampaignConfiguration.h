#pragma once

#include "base/records/List.h"
#include "base/records/Owned.h"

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
