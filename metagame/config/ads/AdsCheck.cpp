/*
 * Checks the parts of the game config that concern ads: the general ad settings, the shop's chest,
 * the skill screen and the instant money. CheckAds hands each part to the ConfigCheck, along with
 * the rules that tie several fields or lists together. Some rules go through Advise, the others
 * are demanded outright.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/ads/AdConfig.h"
#include "metagame/config/ads/AppLovinAdConfig.h"
#include "metagame/config/ads/InstantMoneyConfig.h"
#include "metagame/config/ads/InterstitialAvailabilityConfig.h"
#include "metagame/config/ads/ShopAdsConfig.h"
#include "metagame/config/ads/SkillScreenAdsConfig.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/config/shop/ShopConfig.h"

namespace rooftop {

namespace {

// The offer must exist, be for an ad and also be named by a product of the shop. Without a Shop
// the answer is false for every offer.
bool IsSoldForAnAd(OfferId offerId, const GameConfig& config)
{
	const OfferConfig* offer = FindFirst(config.OfferSet, &OfferConfig::Id, offerId);
	return offer && offer->IsForAd() && config.Shop
		&& FindFirst(config.Shop->ShopProductSet, &ShopProductConfig::OfferId, offerId);
}

} // namespace

void CheckAds(const GameConfig& config, ConfigCheck& check)
{
	check.Part(config.Ad, [&](const AdConfig& ads) {
		check.NotEmpty(ads.InterstitialThrottlingCohorts);
		check.Advise([&] {
			check.Rising(ads.InterstitialThrottlingCohorts, &InterstitialThrottlingCohort::HoursFromSaveCreation);
		});
		check.Part(ads.AppLovinAd);
		check.Part(ads.InterstitialAvailability, [&](const InterstitialAvailabilityConfig& availability) {
			check.Advise(
				[&] { check.Unique(availability.PlacementOverrides, &PlacementOverrideConfig::PlacementName); });
		});
		check.Part(ads.ShowInterstitialOnScreenChange);
		// A lambda, since the same rules are demanded outright while the mixer is on and go
		// through Advise while it is off.
		auto checkMixer = [&] {
			check.NotEmpty(ads.MixerCycle);
			for (const AdType& type : ads.MixerCycle)
				check.Require(type != AdType::MREC, type, "The mixer can't show rectangles.");
		};
		if (ads.IsAdMixerEnabled)
			checkMixer();
		else
			check.Advise(checkMixer);
	});
	check.Part(config.ShopAdsConfig, [&](const ShopAdsConfig& ads) {
		check.Require(IsSoldForAnAd(ads.Offer, config), ads.Offer, "The shop has no such offer for an ad.");
	});
	check.Part(config.SkillScreenAds);
	check.Part(config.InstantMoney, [&](const InstantMoneyConfig& money) {
		// Equal times pass, such as 30 and 30, but 30 and 20 fail: GetNextCooldownTime draws from
		// the first to the second.
		check.Require(money.MinCooldownTime <= money.MaxCooldownTime, money.MaxCooldownTime,
			"This is less than MinCooldownTime.");
	});
}

} // namespace rooftop
