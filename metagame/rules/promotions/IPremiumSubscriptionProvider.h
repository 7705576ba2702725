#pragma once

#include <memory>

namespace rooftop {

class IPremiumSubscription;

class IPremiumSubscriptionProvider
{
public:
	virtual ~IPremiumSubscriptionProvider() = default;

	// The subscription. While subscriptions are switched off, it is one that gives nothing.
	virtual std::unique_ptr<IPremiumSubscription> Get() const = 0;
};

} // namespace rooftop
