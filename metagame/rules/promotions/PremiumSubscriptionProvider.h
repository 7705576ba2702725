/*
 * Keeps what is needed to make a subscription and hands it on with each call of Get. The caller
 * owns the result, but a PremiumSubscription still refers to the configuration and the subscriber
 * status, so these must outlive it as well as the provider.
 */
#pragma once

#include "metagame/rules/promotions/IPremiumSubscriptionProvider.h"

namespace rooftop {

class IDateTimeProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class IPremiumSubscriptionConfiguration;
class ISubscriberStatus;

class PremiumSubscriptionProvider final : public IPremiumSubscriptionProvider
{
public:
	PremiumSubscriptionProvider(IGameStateStorage& storage, const IPremiumSubscriptionConfiguration& configuration,
		const IGameFeaturesConfiguration& features, const ISubscriberStatus& player, const IDateTimeProvider& clock)
		: _storage(storage), _configuration(configuration), _features(features), _player(player), _clock(clock) {}

	std::unique_ptr<IPremiumSubscription> Get() const override;

private:
	IGameStateStorage& _storage;
	const IPremiumSubscriptionConfiguration& _configuration;
	const IGameFeaturesConfiguration& _features;
	const ISubscriberStatus& _player;
	const IDateTimeProvider& _clock;
};

} // namespace rooftop
