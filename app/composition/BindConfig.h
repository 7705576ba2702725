#pragma once

#include "base/container/Container.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

// A configuration that `ConfigData` names, for services that take it as a `const Config&`.
template<class Config>
auto BindConfig(Container& container)
{
	return container.BindGetter(
		[](const IConfigProviderService& configs) -> const Config& { return configs.Need<Config>(); });
}

} // namespace rooftop
