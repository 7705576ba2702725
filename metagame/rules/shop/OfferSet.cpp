/*
 * Looks up offers and records which were accepted or shown, all in one shared OfferSetState. Get,
 * HasOffer, Add and Accept go through Find, so constant offers from the configuration count as
 * present without being stored. The two logs are apart from the offer list, and reading them does
 * not check that the offer is still there.
 */
#include "metagame/rules/shop/OfferSet.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "metagame/config/shop/IOfferConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/shop/Offer.h"
#include "metagame/state/OfferSetState.h"

#include <algorithm>

namespace rooftop {

OfferSet::OfferSet(std::shared_ptr<OfferSetState> state, const IOfferConfiguration& configuration,
	const IDateTimeProvider& clock)
	: _state(std::move(state)), _configuration(configuration), _clock(clock)
{
	AssertUtils::NotNull(_state, "state");
}

std::optional<Offer> OfferSet::Find(OfferId offerId) const
{
	AssertUtils::NotEmpty(offerId, "offerId");
	// Constant offers are built from the configuration on each call, and the stored ones are then
	// not searched.
	if (_configuration.IsConstant(offerId))
		return Offer(offerId, _configuration, _clock);
	for (const Owned<OfferState>& offer : _state->Offers)
		if (offer->Id == offerId)
			return Offer(offer.Share(), _configuration, _clock);
	return std::nullopt;
}

Offer OfferSet::Get(OfferId offerId) const
{
	if (std::optional<Offer> offer = Find(offerId))
		return *offer;
	throw InvalidOperationException(Format("Can't find offer with id {0}", offerId));
}

bool OfferSet::HasOffer(OfferId offerId) const { return Find(offerId).has_value(); }

bool OfferSet::Add(const Offer& offer)
{
	// Turns down constant offers too, as Find has them already.
	if (HasOffer(offer.Id()))
		return false;
	_state->Offers.Add(Owned<OfferState>(offer.State()));
	return true;
}

void OfferSet::Accept(OfferId offerId)
{
	// Must come before the lookup below, which makes the entry if there is none: IsAccepted goes
	// by the entry being there, not by its count.
	if (!HasOffer(offerId))
		return;
	LogEntry& log = _state->AcceptLog[offerId];
	CountUp(log.Count);
	log.LastTimestamp = _clock.UtcNow();
}

bool OfferSet::IsAccepted(OfferId offerId) const
{
	AssertUtils::NotEmpty(offerId, "offerId");
	return _state->AcceptLog.Contains(offerId);
}

void OfferSet::LogShow(OfferId offerId, OfferShowReason reason)
{
	AssertUtils::NotEmpty(offerId, "offerId");
	_state->ShowLog[reason].Add(offerId);
}

bool OfferSet::WasShown(OfferId offerId, OfferShowReason reason) const
{
	AssertUtils::NotEmpty(offerId, "offerId");
	// Null if nothing was logged for this reason yet.
	const List<OfferId>* shown = _state->ShowLog.Find(reason);
	return shown && std::ranges::count(*shown, offerId) > 0;
}

} // namespace rooftop
