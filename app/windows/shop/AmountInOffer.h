#pragma once

namespace rooftop {

class IOfferService;
struct OfferId;

// How much of a resource the offer brings, or 0.
int AmountInOffer(const IOfferService& offers, const OfferId& offer);

} // namespace rooftop
