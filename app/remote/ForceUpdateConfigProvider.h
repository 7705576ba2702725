/*
 * Gives out the force update settings, which are worked out once and then kept. The first Get
 * fixes them, so the remote data service has to be initialized by then; otherwise the authored
 * settings stay until the program ends.
 */
#pragma once

#include "metagame/config/settings/ForceUpdateConfig.h"
#include "metagame/config/settings/IForceUpdateConfigProvider.h"

#include <optional>

namespace rooftop {

class IConfigProviderService;
class IForceUpdateConfigModifier;

class ForceUpdateConfigProvider final : public IForceUpdateConfigProvider
{
public:
	ForceUpdateConfigProvider(const IConfigProviderService& configProviderService,
		IForceUpdateConfigModifier& forceUpdateConfigModifier)
		: _configProviderService(configProviderService), _forceUpdateConfigModifier(forceUpdateConfigModifier) {}

	// The reference points into _config, which is filled once and not replaced, so it holds as
	// long as this provider lives.
	const ForceUpdateConfig& Get() override;

private:
	const IConfigProviderService& _configProviderService;
	IForceUpdateConfigModifier& _forceUpdateConfigModifier;
	std::optional<ForceUpdateConfig> _config; // for the whole run
};

} // namespace rooftop
