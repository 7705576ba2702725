/*
 * Indexes the members of a described record by type once, in the constructor, and answers lookups
 * from that index. Get takes what Find returns, null included, while Need turns null into an
 * exception. The index holds bare pointers and owns nothing.
 */
#include "studio/config/ConfigProviderService.h"

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

const void* IConfigProviderService::Need(const Description& type) const
{
	if (const void* config = Find(type))
		return config;
	throw InvalidOperationException(Format("There is no configuration {0} in the content.", type.Name));
}

ConfigProviderService::ConfigProviderService(const Description& type, const void* configs)
{
	for (const Member& member : type.Record->Members)
	{
		// The offset counts from the start of the record, so configs must point to a record of
		// exactly the described type.
		const void* config = static_cast<const char*>(configs) + member.Offset;
		const Description* configType = member.Type;
		if (configType->Shape == Shape::Asset)
			config = configType->Asset->Get(config);
		else if (configType->Shape == Shape::Owned)
			config = static_cast<const AnyOwned*>(config)->Untyped().get();
		if (configType->Shape == Shape::Asset || configType->Shape == Shape::Owned)
			configType = configType->Element;

		// Assets and owned parts are listed under their element type, so a plain T and an asset of
		// T collide here. A null address still takes the place of its type, but Find then reports
		// it like a missing one.
		if (!_configs.emplace(configType, config).second)
			throw DuplicateKeyException(Format("{0}.{1} is the second configuration of type {2}.",
				type.Name, member.Name, configType->Name));
	}
}

const void* ConfigProviderService::Find(const Description& type) const
{
	auto found = _configs.find(&type);
	return found == _configs.end() ? nullptr : found->second;
}

} // namespace rooftop
