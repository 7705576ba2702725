/*
 * Declares the lookup of offers that belong to campaign levels. Both getters by level share
 * GetPromoCharacterConfig, while HasOffer and GetCampaignLevel search for themselves. No state is
 * kept but the provider, which must outlive the object.
 */
#pragma once

#include "metagame/config/promotions/IPromoCharactersConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct PromoCharacterConfig;

class PromoCharactersConfiguration final : public IPromoCharactersConfiguration
{
public:
	explicit PromoCharactersConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool HasOffer(int campaignLevel) const override;
	CharacterId GetOfferCharacterId(int campaignLevel) const override;
	OfferId GetOfferId(int campaignLevel) const override;
	int GetCampaignLevel(OfferId offerId) const override;

private:
	const PromoCharacterConfig& GetPromoCharacterConfig(int campaignLevel) const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
