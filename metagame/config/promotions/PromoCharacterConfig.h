#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/OfferId.h"
#include "base/records/Describe.h"

namespace rooftop {

// A hero that is offered after the campaign mission of a level.
struct PromoCharacterConfig
{
	int CampaignLevel = 0;
	rooftop::CharacterId CharacterId;
	rooftop::OfferId OfferId;

	DESCRIBED(PromoCharacterConfig)
};

} // namespace rooftop
