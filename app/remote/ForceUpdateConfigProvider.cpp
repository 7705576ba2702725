#include "app/remote/ForceUpdateConfigProvider.h"

#include "app/remote/IForceUpdateConfigModifier.h"
#include "base/AssertUtils.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

const ForceUpdateConfig& ForceUpdateConfigProvider::Get()
{
	if (!_config)
	{
		const auto* source = _configProviderService.Get<ForceUpdateConfig>();
		AssertUtils::NotNull(source, "source");
		_config = _forceUpdateConfigModifier.Modify(*source);
	}
	return *_config;
}

} // namespace rooftop
