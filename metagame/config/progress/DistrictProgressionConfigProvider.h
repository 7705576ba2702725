/*
 * Looks up district progressions in the game config that the provider hands out at the time of the
 * call, and returns a reference into it.
 */
#pragma once

#include "metagame/config/progress/IDistrictProgressionConfigProvider.h"

namespace rooftop {

class IGameConfigProvider;

class DistrictProgressionConfigProvider final : public IDistrictProgressionConfigProvider
{
public:
	explicit DistrictProgressionConfigProvider(IGameConfigProvider& provider) : _provider(provider) {}

	const DistrictProgressionConfig& Get(DistrictId districtId) const override;

private:
	IGameConfigProvider& _provider;
};

} // namespace rooftop
