/*
 * Answers from the provider's current configuration; it holds only a reference, so the provider
 * must outlive it.
 */
#pragma once

#include "metagame/config/IGameConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class GameConfiguration final : public IGameConfiguration
{
public:
	explicit GameConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	ContentPackId GetInitialContentPack() const override;

private:
	IGameConfigProvider& _provider;
};

} // namespace rooftop
