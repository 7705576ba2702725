/*
 * Declares the district counter factory. One dependency finds the track of a district, the other
 * reads rewards and counters from that track, so a single factory serves all districts. Both are
 * references and must outlive it.
 */
#pragma once

#include "metagame/rules/progress/IDistrictProgressionCounterFactory.h"

namespace rooftop {

class IDistrictProgressionConfigProvider;
class IDistrictProgressionConfiguration;

class DistrictProgressionCounterFactory final : public IDistrictProgressionCounterFactory
{
public:
	DistrictProgressionCounterFactory(const IDistrictProgressionConfiguration& configuration,
		const IDistrictProgressionConfigProvider& configs)
		: _configuration(configuration), _configs(configs) {}

	std::unique_ptr<IProgressionCounter> Create(std::shared_ptr<ProgressionCounterState> progressionCounterState,
		DistrictId districtId) override;

private:
	const IDistrictProgressionConfiguration& _configuration;
	const IDistrictProgressionConfigProvider& _configs;
};

} // namespace rooftop
