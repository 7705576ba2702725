#pragma once

#include "metagame/rules/promotions/IPromoCharactersService.h"

namespace rooftop {

class ICharacterProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class IOfferService;
class IPromoCharactersConfiguration;

class PromoCharactersService final : public IPromoCharactersService
{
public:
	PromoCharactersService(IGameStateStorage& storage, const ICharacterProvider& heroes,
		const IGameFeaturesConfiguration& features, const IPromoCharactersConfiguration& configuration,
		const IOfferService& offers)
		: _storage(storage), _heroes(heroes), _features(features), _configuration(configuration), _offers(offers) {}

	bool CanShowOffer(int campaignLevel, OfferShowReason reason) const override;
	void ShowOffer(int campaignLevel, OfferShowReason reason) override;
	OfferId GetOfferId(int campaignLevel) const override;
	std::shared_ptr<Character> GetOfferCharacter(int campaignLevel) const override;

private:
	IGameStateStorage& _storage;
	const ICharacterProvider& _heroes;
	const IGameFeaturesConfiguration& _features;
	const IPromoCharactersConfiguration& _configuration;
	const IOfferService& _offers;
};

} // namespace rooftop
