#pragma once

#include <memory>

namespace rooftop {

class IPremiumSubscription;

class IPremiumSubscriptionProvider
{
public:
	virtual ~IPremiumSubscriptionProvider() = default;

	// One that gives nothing while it is switched off.
	virtual std::unique_ptr<IPremiumSubscription> Get() const = 0;
};

} // namespace rooftop
