/*
 * Declares access to the hero sense settings of the game config.
 */
#pragma once

#include "metagame/config/heroes/IHeroSenseConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class HeroSenseConfiguration final : public IHeroSenseConfiguration
{
public:
	explicit HeroSenseConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool IsVibrationEnabled() const override;
	int HapticPresetType() const override;

private:
	// Borrowed, not owned; both getters read through it, so it must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
