/*
 * Answers cash icon queries from the game config, which is read anew through the provider on each
 * call, so nothing is cached here.
 */
#pragma once

#include "metagame/config/progress/ICashIconConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class CashIconConfiguration final : public ICashIconConfiguration
{
public:
	explicit CashIconConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	SpriteAssetId GetCashIcon(float amount) const override;

private:
	// Not owned, so the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
