#pragma once

namespace rooftop {

enum class OfferShowReason;
struct ContentItem;

class IPremiumSubscriptionService
{
public:
	virtual ~IPremiumSubscriptionService() = default;

	virtual bool CanClaimDailyReward() const = 0;
	virtual ContentItem ClaimDailyReward() = 0; // answers what was given
	virtual void RefreshDailyRewardTimer() = 0;

	// The player has bought the subscription. The first reward comes with it, the next one a day later.
	virtual ContentItem Subscribe() = 0;

	// The popup that offers the subscription: at the first start of a day, and after some ads.
	virtual bool CanShowOffer(OfferShowReason reason) = 0; // after an ad, true at most once until the next one
	virtual void ShowOffer(OfferShowReason reason) = 0;
};

} // namespace rooftop
