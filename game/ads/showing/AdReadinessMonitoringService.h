#pragma once

#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IAdConfiguration;
class IAdsService;

// Keeps an ad of each kind loaded, so that nobody has to wait for one.
class AdReadinessMonitoringService final : public INeedInitialize
{
public:
	AdReadinessMonitoringService(IAdsService& ads, const IAdConfiguration& configuration)
		: _ads(ads), _configuration(configuration) {}

	void Initialize() override;

private:
	Flow<> Monitor();

	IAdsService& _ads;
	const IAdConfiguration& _configuration;
	Flows _flows;
};

} // namespace rooftop
