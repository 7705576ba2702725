/*
 * Adds error handling and logging to the general reading and writing of settings.
 */
#include "studio/online/ServiceData.h"

#include "base/Errors.h"
#include "studio/DevLogs.h"

namespace rooftop {

DESCRIBE_DERIVED(ServiceData, RemoteSettings, privacyUrl, termsUrl, facebookUrl, instagramUrl, telegramUrl,
	appstoreUrl, playmarketUrl, enableGDPRScreen, countriesWithGDPR, affiliateToken, appleId, leaderboardId)

void ServiceData::ParseData(std::string_view text)
{
	// The base class parses the text before SetNode() and its own catch are reached, so malformed
	// JSON has to be caught here. The members then stay unchanged.
	try
	{
		RemoteSettings::ParseData(text);
	}
	catch (const Exception&)
	{
		DevLogs::LogWarning("Error while parse remote data in ServiceData");
	}
}

std::string ServiceData::GetSettings() const
{
	std::string settings = RemoteSettings::GetSettings();
	DevLogs::LogWarning("ServiceData\n" + settings);
	return settings;
}

} // namespace rooftop
