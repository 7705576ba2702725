/*
 * Joins the configured hero offers with the shop, the heroes and the game state. It keeps no state
 * of its own: what has been shown goes into the storage, and the rest is looked up on each call.
 */
#pragma once

#include "metagame/rules/promotions/IPromoCharactersService.h"

namespace rooftop {

class ICharacterConfiguration;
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
		const IOfferService& offers, const ICharacterConfiguration& heroConfiguration)
		: _storage(storage), _heroes(heroes), _features(features), _configuration(configuration), _offers(offers),
		  _heroConfiguration(heroConfiguration) {}

	bool CanShowOffer(int campaignLevel, OfferShowReason reason) const override;
	void ShowOffer(int campaignLevel, OfferShowReason reason) override;
	OfferId GetOfferId(int campaignLevel) const override;
	std::shared_ptr<Character> GetOfferCharacter(int campaignLevel) const override;

private:
	IGameStateStorage& _storage;
	const ICharacterProvider& _heroes;
	const IGameFeaturesConfiguration& _features;
	const IPromoCharactersConfiguration& _configuration;
	// Has the last word in CanShowOffer: an offer that it wants hidden isn't shown, not even for
	// cheats.
	const IOfferService& _offers;
	// Only asked whether a hero exists; the hero itself comes from the provider.
	const ICharacterConfiguration& _heroConfiguration;
};

} // namespace rooftop
