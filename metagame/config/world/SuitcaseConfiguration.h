/*
 * Answers suitcase lookups through the configuration provider and stores no records itself.
 */
#pragma once

#include "metagame/config/world/ISuitcaseConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class SuitcaseConfiguration final : public ISuitcaseConfiguration
{
public:
	explicit SuitcaseConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	const ISuitcaseInfo& GetInfo(Rarity suitcaseRarity) const override;

private:
	// Not owned: must outlive this object.
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
