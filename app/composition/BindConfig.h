#pragma once

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

// A configuration that `ConfigData` names, for services that take it as a `const Config&`.
template<class Config>
auto BindConfig(Container& container)
{
	return container.BindGetter([](const IConfigProviderService& configs) -> const Config& {
		if (const Config* config = configs.Get<Config>())
			return *config;
		throw ConfigurationException(Format("ConfigData.json names no {0}.", DescriptionOf<Config>()->Name));
	});
}

} // namespace rooftop
