/*
 * Tells whether the player is subscribed by the store's word, not by the saved game.
 */
#pragma once

#include "metagame/rules/promotions/ISubscriberStatus.h"

namespace rooftop {

class IPremiumSubscriptionConfiguration;

class SubscriberStatus final : public ISubscriberStatus
{
public:
	explicit SubscriberStatus(const IPremiumSubscriptionConfiguration& configuration) : _configuration(configuration) {}

	bool IsSubscribed() const override;

private:
	// Held by reference, so it must outlive this object.
	const IPremiumSubscriptionConfiguration& _configuration;
};

} // namespace rooftop
