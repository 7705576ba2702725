/*
 * Turns the raw update rule into the types its callers use, asking the provider anew in each
 * getter. The rule has its own provider and doesn't come through the game configuration.
 */
#pragma once

#include "metagame/config/settings/ForceUpdateConfig.h"
#include "metagame/config/settings/IForceUpdateConfigProvider.h"
#include "metagame/config/settings/IForceUpdateConfiguration.h"

namespace rooftop {

class ForceUpdateConfiguration final : public IForceUpdateConfiguration
{
public:
	explicit ForceUpdateConfiguration(IForceUpdateConfigProvider& provider) : _provider(provider) {}

	bool IsActive() const override { return _provider.Get().IsActive; }
	int CampaignLevelRequired() const override { return _provider.Get().CampaignLevelRequired; }
	Version RequiredUpdateVersion() const override
	{
		const Text& version = _provider.Get().RequiredUpdateVersion;
		// A missing text isn't parsed but gives a default Version.
		return version.IsMissing() ? Version() : Version::Parse(version.View());
	}
	// Hours may be fractions: 1.5 gives 90 minutes.
	Duration Cooldown() const override { return Duration::FromHours(_provider.Get().CooldownHours); }
	bool CanSkip() const override { return _provider.Get().CanSkip; }

private:
	IForceUpdateConfigProvider& _provider;
};

} // namespace rooftop
