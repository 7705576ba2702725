/*
 * Reads an offer from its state, and looks up its price, pack and hide condition in the
 * configuration by id at each call. A constant offer gets a fresh state that isn't part of the
 * saved game.
 */
#include "metagame/rules/shop/Offer.h"

#include "metagame/config/shop/IOfferConfiguration.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/state/OfferSetState.h"

namespace rooftop {

static std::shared_ptr<OfferState> NewState(OfferId id)
{
	auto state = std::make_shared<OfferState>();
	state->Id = id;
	return state;
}

// The timer takes `_state` because the parameter has been moved from by then. This relies on
// `_state` being declared before `_timer`.
Offer::Offer(std::shared_ptr<OfferState> state, const IOfferConfiguration& configuration,
	const IDateTimeProvider& clock)
	: _state(std::move(state)), _configuration(&configuration), _timer(_state->Timer.Share(), clock) {}

Offer::Offer(OfferId id, const IOfferConfiguration& configuration, const IDateTimeProvider& clock)
	: Offer(NewState(id), configuration, clock)
{
	// About 100 years, so in practice it doesn't expire. It has to be started, since IsActive asks
	// for that too.
	_timer.Start(Duration::FromDays(36'500));
}

OfferId Offer::Id() const { return _state->Id; }
const IPrice& Offer::Price() const { return _configuration->GetPrice(Id()); }

bool Offer::ForAd() const
{
	// Null for other kinds of price, which are then not for an ad.
	auto* price = dynamic_cast<const ResourcePrice*>(&Price());
	return price && price->HasResource<AdToken>();
}

ContentPackId Offer::ContentPackId() const { return _configuration->GetContentPack(Id()); }
const IConditionConfig* Offer::HideCondition() const { return _configuration->GetHideCondition(Id()); }
bool Offer::IsForciblyShown() const { return _state->IsForciblyShown; }
// Changes the state without saving it.
void Offer::MarkForciblyShown() { _state->IsForciblyShown = true; }

} // namespace rooftop
