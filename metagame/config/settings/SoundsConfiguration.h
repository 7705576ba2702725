/*
 * Passes on the shortest times between sounds, in seconds as configured. Each getter asks the
 * provider again through Config, so nothing is cached here.
 */
#pragma once

#include "metagame/config/settings/ISoundsConfiguration.h"
#include "metagame/config/settings/SoundsConfig.h"

namespace rooftop {

class IGameConfigProvider;

class SoundsConfiguration final : public ISoundsConfiguration
{
public:
	explicit SoundsConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	float MinTimeToPlayNextStepSound() const override { return Config().MinTimeToPlayNextStepSound; }
	float MinTimeToPlayNextPlayerTakeDamageSound() const override
	{
		return Config().MinTimeToPlayNextPlayerTakeDamageSound;
	}
	float MinTimeToPlayNextEnemyTakeDamageSound() const override
	{
		return Config().MinTimeToPlayNextEnemyTakeDamageSound;
	}

private:
	const SoundsConfig& Config() const;

	// Not owned, so it must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
