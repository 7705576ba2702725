#pragma once

#include "base/ids/OfferId.h"
#include "metagame/core/OfferShowReason.h"

#include <memory>
#include <optional>

namespace rooftop {

class IDateTimeProvider;
class IOfferConfiguration;
class Offer;
struct OfferSetState;

// The offers that there are for the player, which of them were taken and on which occasions they were shown.
class OfferSet
{
public:
	OfferSet(std::shared_ptr<OfferSetState> state, const IOfferConfiguration& configuration,
		const IDateTimeProvider& clock);

	std::optional<Offer> Find(OfferId offerId) const;
	Offer Get(OfferId offerId) const;
	bool HasOffer(OfferId offerId) const;
	bool Add(const Offer& offer); // false if it is there already

	void Accept(OfferId offerId);
	bool IsAccepted(OfferId offerId) const;
	void LogShow(OfferId offerId, OfferShowReason reason);
	bool WasShown(OfferId offerId, OfferShowReason reason) const;

private:
	std::shared_ptr<OfferSetState> _state;
	const IOfferConfiguration& _configuration;
	const IDateTimeProvider& _clock;
};

} // namespace rooftop
