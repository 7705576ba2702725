/*
 * Answers for the AppLovin settings straight from the game config. Each getter goes through
 * Config(), which asks the provider anew, so no value is cached here.
 */
#pragma once

#include "metagame/config/ads/AppLovinAdConfig.h"
#include "metagame/config/ads/IAppLovinAdConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class AppLovinAdConfiguration final : public IAppLovinAdConfiguration
{
public:
	explicit AppLovinAdConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	// A view owns no characters, so a caller that needs the text for longer than the config lives
	// must copy it. The same goes for the unit ids below.
	std::string_view SdkKey() const override { return Config().SdkKey.View(); }
	std::string_view InterstitialAdUnitId() const override { return Config().InterstitialAdUnitId.View(); }
	std::string_view RewardedAdUnitId() const override { return Config().RewardedAdUnitId.View(); }
	std::string_view MRECAdUnitId() const override { return Config().MRECAdUnitId.View(); }
	std::string_view InterstitialSelectiveInitAdUnitId() const override
	{
		return Config().InterstitialSelectiveInitAdUnitId.View();
	}
	std::string_view RewardedSelectiveInitAdUnitId() const override
	{
		return Config().RewardedSelectiveInitAdUnitId.View();
	}
	int SelectiveInitRamThresholdInMb() const override { return Config().SelectiveInitRamThresholdInMb; }
	bool IsVerboseLogging() const override { return Config().IsVerboseLogging; }

private:
	const AppLovinAdConfig& Config() const;

	// Not owned: the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
