/*
 * Declares a light view of one district that computes its answers when asked, so an unlock shows
 * as soon as the campaign level changes.
 */
#pragma once

#include "base/ids/DistrictId.h"

#include <memory>

namespace rooftop {

class ICampaignLevelProvider;
class IDistrictConfiguration;
struct DistrictState;
struct IDistrictInfo;

class District
{
public:
	District(std::shared_ptr<DistrictState> state, const IDistrictConfiguration& configuration,
		const ICampaignLevelProvider& campaign);

	rooftop::DistrictId DistrictId() const;
	const IDistrictInfo& DistrictInfo() const;
	bool IsUnlocked() const; // by the campaign level alone

private:
	std::shared_ptr<DistrictState> _state;
	// Neither pointer is owned; unlike references, they leave District assignable.
	const IDistrictConfiguration* _configuration;
	const ICampaignLevelProvider* _campaign;
};

} // namespace rooftop
