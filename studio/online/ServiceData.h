#pragma once

#include "studio/online/RemoteSettings.h"

#include <string>

namespace rooftop {

// The game's links to the world outside. Remote documents name the members like this. `IDevice` opens them.
struct ServiceData : RemoteSettings
{
	std::string privacyUrl;
	std::string termsUrl;
	std::string facebookUrl;
	std::string instagramUrl;
	std::string telegramUrl;
	std::string appstoreUrl;
	std::string playmarketUrl;
	bool enableGDPRScreen = true;
	std::string countriesWithGDPR =
		"AT BE BG HR CY CZ DK EE FI FR DE GR HU IE IT LV LT LU MT NL PL PT RO SK SI ES SE GB";
	std::string affiliateToken;
	std::string appleId;
	std::string leaderboardId;

	// Whatever is wrong with the text, a warning tells.
	void ParseData(std::string_view text) override;

	// Logs them too.
	std::string GetSettings() const override;

	DESCRIBED(ServiceData)
};

} // namespace rooftop
