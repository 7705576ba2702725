/*
 * Builds the force update settings from a remote document, or hands back the authored ones if the
 * document is absent, empty, unreadable or no object.
 */
#include "app/remote/ForceUpdateConfigModifier.h"

#include "app/remote/RemoteDocument.h"
#include "base/records/Json.h"
#include "studio/DevLogs.h"

namespace rooftop {

ForceUpdateConfig ForceUpdateConfigModifier::Modify(const ForceUpdateConfig& source)
{
	const std::string* document = FindRemoteDocument(
		_remoteDataService, "config_ForceUpdateConfig", "data for ForceUpdateConfig", "configuration");
	try
	{
		// "{}" counts as no request. Without this test it would turn into a record of bare
		// defaults and displace the source.
		if (!document || ParseObject(*document).Members.empty())
			return source;
		// Filled from a fresh record, not from a copy of the source, so a failure halfway drops it
		// and the source goes back unmixed.
		ForceUpdateConfig config;
		ReadDocument(*document, *DescriptionOf<ForceUpdateConfig>(), &config);
		return config;
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
		return source;
	}
}

} // namespace rooftop
