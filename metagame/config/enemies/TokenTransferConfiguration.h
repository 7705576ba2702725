/*
 * Declares the reader of the token transfer cost. It refers to a provider that it doesn't own and
 * that must outlive it.
 */
#pragma once

#include "metagame/config/enemies/ITokenTransferConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class TokenTransferConfiguration final : public ITokenTransferConfiguration
{
public:
	explicit TokenTransferConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	float TokenTransferCost() const override;

private:
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
