/*
 * Answers for the instant money straight from the game config. The plain getters return a field as
 * it stands, while GetNextCooldownTime draws a new value per call.
 */
#pragma once

#include "metagame/config/ads/IInstantMoneyConfiguration.h"
#include "metagame/config/ads/InstantMoneyConfig.h"

namespace rooftop {

class IGameConfigProvider;

class InstantMoneyConfiguration final : public IInstantMoneyConfiguration
{
public:
	explicit InstantMoneyConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool IsEnabled() const override { return Config().IsEnabled; }
	int CashReward() const override { return Config().CashReward; }
	float CollectRewardTime() const override { return Config().CollectRewardTime; }
	float PixelPositionOffsetX() const override { return Config().PixelPositionOffsetX; }
	float PixelPositionOffsetY() const override { return Config().PixelPositionOffsetY; }
	float Scale() const override { return Config().Scale; }
	bool ShowPaidWatchSprite() const override { return Config().ShowPaidWatchSprite; }
	// Two calls may differ, so a caller should keep the result for as long as one cooldown runs.
	float GetNextCooldownTime() const override;

private:
	const InstantMoneyConfig& Config() const;

	// Not owned: the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
