#pragma once

#include "studio/config/IConfigProviderService.h"

#include <unordered_map>

namespace rooftop {

class ConfigProviderService : public IConfigProviderService
{
public:
	// Offers each member of a described record, which must outlive this, under the type that it is declared with.
	// A member may be the configuration itself, an owned part or an asset. Two of one type are an error.
	template<class ConfigData>
	explicit ConfigProviderService(const ConfigData& configs)
		: ConfigProviderService(RecordOf<ConfigData>::Info, &configs) {}

protected:
	const void* Find(const Description& type) const override;

private:
	ConfigProviderService(const Description& type, const void* configs);

	std::unordered_map<const Description*, const void*> _configs;
};

} // namespace rooftop
