#pragma once

#include "base/ids/ContentPackId.h"
#include "base/ids/OfferId.h"
#include "metagame/rules/game/Timer.h"

namespace rooftop {

class IOfferConfiguration;
struct IConditionConfig;
struct IPrice;
struct OfferState;

// A content pack for a price. Constant offers are there for every player and always active; others were handed to this
// one and last as long as their timer.
class Offer
{
public:
	Offer(std::shared_ptr<OfferState> state, const IOfferConfiguration& configuration, const IDateTimeProvider& clock);

	// A constant offer, of which nothing is saved.
	Offer(OfferId id, const IOfferConfiguration& configuration, const IDateTimeProvider& clock);

	const std::shared_ptr<OfferState>& State() const { return _state; }
	OfferId Id() const;
	const IPrice& Price() const;
	bool ForAd() const; // the price is to watch an ad
	rooftop::ContentPackId ContentPackId() const;
	const IConditionConfig* HideCondition() const; // may be null

	bool IsActive() const { return _timer.IsStarted() && !IsExpired(); }
	bool IsExpired() const { return _timer.IsExpired(); }
	Duration RemainingTime() const { return _timer.RemainingTime(); }

	bool IsForciblyShown() const; // without the player asking for it
	void MarkForciblyShown();

private:
	std::shared_ptr<OfferState> _state;
	const IOfferConfiguration* _configuration;
	Timer _timer;
};

} // namespace rooftop
