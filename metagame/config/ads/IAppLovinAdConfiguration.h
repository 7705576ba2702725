/*
 * Read-only access to the AppLovin settings, which spares callers from knowing where the config
 * keeps them. Texts are returned as views, so the caller doesn't own their characters.
 */
#pragma once

#include <string_view>

namespace rooftop {

class IAppLovinAdConfiguration
{
public:
	virtual ~IAppLovinAdConfiguration() = default;

	virtual std::string_view SdkKey() const = 0;
	virtual std::string_view InterstitialAdUnitId() const = 0;
	virtual std::string_view RewardedAdUnitId() const = 0;
	virtual std::string_view MRECAdUnitId() const = 0;
	virtual std::string_view InterstitialSelectiveInitAdUnitId() const = 0;
	virtual std::string_view RewardedSelectiveInitAdUnitId() const = 0;
	virtual int SelectiveInitRamThresholdInMb() const = 0;
	virtual bool IsVerboseLogging() const = 0;
};

} // namespace rooftop
