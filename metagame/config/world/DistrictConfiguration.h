/*
 * Serves the district lookups from the game configuration, which it asks the provider for each
 * time instead of keeping it.
 */
#pragma once

#include "metagame/config/world/IDistrictConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct DistrictConfig;

class DistrictConfiguration final : public IDistrictConfiguration
{
public:
	explicit DistrictConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	int GetCampaignLevelRequiredForUnlock(DistrictId districtId) const override;
	const IDistrictInfo& GetDistrictInfo(DistrictId districtId) const override;
	std::vector<DistrictId> GetAllDistrictIds() const override;

private:
	// Fails on an empty or unknown id, so the public methods need no check of their own.
	const DistrictConfig& GetDistrictConfig(DistrictId districtId) const;

	// Not owned: must outlive this object.
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
