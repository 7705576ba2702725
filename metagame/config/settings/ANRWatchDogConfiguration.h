/*
 * Answers questions about the watchdog from the game configuration. Each getter goes through
 * Config, which asks the provider again, so no value is kept here and a changed configuration
 * shows at the next call.
 */
#pragma once

#include "metagame/config/settings/ANRWatchDogConfig.h"
#include "metagame/config/settings/IANRWatchDogConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class ANRWatchDogConfiguration final : public IANRWatchDogConfiguration
{
public:
	explicit ANRWatchDogConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool IsEnabled() const override { return Config().IsEnabled; }
	int DisableForDeviceRAMInMb() const override { return Config().DisableForDeviceRAMInMb; }
	int ANRTimeoutMs() const override { return Config().ANRTimeoutMs; }
	bool KillAppOnTrigger() const override { return Config().KillAppOnTrigger; }
	int DisableKillAppForDeviceRAMInMb() const override { return Config().DisableKillAppForDeviceRAMInMb; }

private:
	const ANRWatchDogConfig& Config() const;

	// Not owned, so it must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
