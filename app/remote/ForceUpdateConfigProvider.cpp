/*
 * Merges the authored settings with the remote ones at the first Get and answers from that result
 * afterwards.
 */
#include "app/remote/ForceUpdateConfigProvider.h"

#include "app/remote/IForceUpdateConfigModifier.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

const ForceUpdateConfig& ForceUpdateConfigProvider::Get()
{
	if (!_config)
		_config = _forceUpdateConfigModifier.Modify(_configProviderService.Need<ForceUpdateConfig>());
	return *_config;
}

} // namespace rooftop
