/*
 * Looks districts up in the saved game and returns them by value, holding no list of its own.
 */
#pragma once

#include "metagame/rules/districts/IDistrictProvider.h"

namespace rooftop {

class ICampaignLevelProvider;
class IDistrictConfiguration;
class IGameStateStorage;

class DistrictProvider final : public IDistrictProvider
{
public:
	DistrictProvider(IGameStateStorage& storage, const IDistrictConfiguration& configuration,
		const ICampaignLevelProvider& campaign)
		: _storage(storage), _configuration(configuration), _campaign(campaign) {}

	std::vector<District> GetAllDistricts() const override;
	District GetDistrict(DistrictId districtId) const override;

private:
	// Read again on each call through Get, so districts added to the save later are found too.
	IGameStateStorage& _storage;
	const IDistrictConfiguration& _configuration;
	const ICampaignLevelProvider& _campaign;
};

} // namespace rooftop
