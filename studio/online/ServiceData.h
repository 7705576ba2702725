#pragma once

#include "studio/online/RemoteSettings.h"

#include <string>

namespace rooftop {

// Addresses and settings of services outside the game. Remote documents use these members' names. `IDevice` opens the pages.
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

	// Logs the settings too.
	std::string GetSettings() const override;

	DESCRIBED(ServiceData)
};

} // namespace rooftop
