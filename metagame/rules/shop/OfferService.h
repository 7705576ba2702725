/*
 * Declares the offer service behind IOfferService: callers look offers up, buy them and log that
 * they were shown, each time by offer id. It has no data members but references to the objects
 * passed in, which must outlive it.
 */
#pragma once

#include "metagame/rules/shop/IOfferService.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class IConditionService;
class IContentPackConfiguration;
class IContentService;
class IDateTimeProvider;
class IGameStateStorage;
class IOfferConfiguration;
class IPriceModel;
class OfferSet;

class OfferService final : public IOfferService
{
public:
	OfferService(IConditionService& conditions, IGameStateStorage& storage, IContentService& contents,
		IPriceModel& prices, const IOfferConfiguration& configuration, const IContentPackConfiguration& packs,
		const IDateTimeProvider& clock, ICashFlowAnalyticSender& cashFlow)
		: _conditions(conditions), _storage(storage), _contents(contents), _prices(prices),
		  _configuration(configuration), _packs(packs), _clock(clock), _cashFlow(cashFlow) {}

	Offer Get(OfferId offerId) const override;
	bool NeedToHide(OfferId offerId) const override;
	Contents Buy(OfferId offerId) override;
	std::vector<ContentItem> GetContent(OfferId offerId) const override;
	void LogShow(OfferId offerId, OfferShowReason reason) override;
	bool WasShown(OfferId offerId, OfferShowReason reason) const override;

private:
	// Comes by value, yet OfferSet holds its OfferSetState through a shared_ptr, so what is
	// changed on the returned set reaches all who share that state.
	OfferSet Offers() const;
	Contents Draw(OfferId offerId) const;
	bool IsOwned(const IContent& content) const;

	// Const methods can still call non-const members of these, as const does not reach through a
	// reference.
	IConditionService& _conditions;
	IGameStateStorage& _storage;
	IContentService& _contents;
	IPriceModel& _prices;
	const IOfferConfiguration& _configuration;
	const IContentPackConfiguration& _packs;
	const IDateTimeProvider& _clock;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
