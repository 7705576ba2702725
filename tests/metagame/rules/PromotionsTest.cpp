/*
 * Checks when the game may put a hero, a game without ads or a premium pack before the player, and
 * that a purchase ends the offer. The services answer from the config, the campaign level, the ad
 * statistics and the saved state, so a test changes one of these and asks again. The fixture
 * starts a new game and empties the record of signals first. Order matters within a test, as ads,
 * waiting and purchases add up.
 */
#include "metagame/config/Lookup.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/promotions/IPromoCharactersService.h"
#include "metagame/rules/promotions/IPromoNoAdsService.h"
#include "metagame/rules/promotions/IPromoPremiumOfferService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/state/PromoCharactersState.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using enum OfferShowReason;

namespace {

struct Promotions : testing::Test, TestMetagame
{
	Promotions()
	{
		StartNewGame();
		// Told() hands over what was recorded so far and empties the record, so the signals of the
		// new game don't show up in the first check.
		Told();
	}

	void SellNothing() { Config().GameFeatures->IsInAppPurchaseEnabled = false; }

	// The ads after which a game without ads was offered, counted from the first one of the game.
	std::vector<int> OffersAmongAds(int count)
	{
		auto& promotion = Get<IPromoNoAdsService>();
		std::vector<int> offers;
		// The offer is shown as soon as it is allowed, because showing it is what uses up the turn
		// and one of the day's places.
		for (; count > 0; --count)
		{
			Stats.WatchInterstitialAd(InterstitialPlacementName::AfterLevel);
			if (!promotion.CanShowOffer(AfterInterstitial))
				continue;
			offers.push_back(Stats.InterstitialAdWatchedCount());
			promotion.ShowOffer(AfterInterstitial);
			EXPECT_FALSE(promotion.CanShowOffer(AfterInterstitial)) << "there was no ad in between";
		}
		return offers;
	}
};

} // namespace

TEST_F(Promotions, OfferAHeroAfterTheMissionOfItsLevel)
{
	auto& promotion = Get<IPromoCharactersService>();
	EXPECT_FALSE(promotion.CanShowOffer(11, MissionComplete));
	EXPECT_FALSE(promotion.CanShowOffer(12, Startup));
	EXPECT_TRUE(promotion.CanShowOffer(12, MissionComplete));
	EXPECT_EQ(promotion.GetOfferCharacter(12)->Id(), CharacterId::Ruved);

	// Shown as a cheat, the offer leaves nothing to save. Shown after a mission, it is logged
	// under its level and saved.
	promotion.ShowOffer(12, OfferShowReason::Cheats);
	EXPECT_THAT(Told(), IsEmpty());
	promotion.ShowOffer(12, MissionComplete);
	EXPECT_THAT(Told(), ElementsAre("Save"));
	EXPECT_EQ(State().PromoCharacters->ShowLog[12], CharacterId::Ruved);
	EXPECT_TRUE(promotion.CanShowOffer(12, MissionComplete)) << "until it is bought";

	// This is a reference into the live config, so the service sees the change at its next call.
	// The flag is put back below so that the last refusal can come from the purchase alone.
	CharacterConfig& ruved = *FindFirst(Config().CharacterSet, &CharacterConfig::Id, CharacterId::Ruved);
	ruved.IsHidden = true;
	EXPECT_FALSE(promotion.CanShowOffer(12, MissionComplete)) << "he isn't in the game";
	ruved.IsHidden = false;

	Get<IOfferService>().Buy(promotion.GetOfferId(12));
	EXPECT_FALSE(promotion.CanShowOffer(12, MissionComplete));
}

TEST_F(Promotions, OfferAGameWithoutAdsAfterEveryThirdOneTwiceADay)
{
	EXPECT_THAT(OffersAmongAds(3), IsEmpty()) << "beginners aren't asked";
	Campaign.Get().SetLevel(5);
	// Ads 4 to 12 are watched here. 6 and 9 are multiples of three and use up the two offers of
	// the day, so 12 passes without one.
	EXPECT_THAT(OffersAmongAds(9), ElementsAre(6, 9)); // and not at 12
	Wait(Duration::FromHours(15));                     // midnight
	EXPECT_THAT(OffersAmongAds(9), ElementsAre(15, 18));

	Get<IOfferService>().Buy(OfferId("NoAds"));
	// A new day clears the daily limit and the next three ads include the 24th, so without the
	// purchase an offer would be due.
	Wait(Duration::FromDays(1));
	EXPECT_THAT(OffersAmongAds(3), IsEmpty());
	// The cheat still gets through after the purchase, but not once purchases are switched off.
	EXPECT_TRUE(Get<IPromoNoAdsService>().CanShowOffer(OfferShowReason::Cheats));
	SellNothing();
	EXPECT_FALSE(Get<IPromoNoAdsService>().CanShowOffer(OfferShowReason::Cheats));
}

TEST_F(Promotions, OfferTheFirstThatFitsTheOccasion)
{
	auto& promotion = Get<IPromoPremiumOfferService>();
	const OfferId starterPack("StarterPack"), battlePass("BattlePass");
	EXPECT_EQ(promotion.FindOfferId(MissionComplete), std::nullopt);
	EXPECT_EQ(promotion.FindOfferId(ArenaComplete), battlePass);
	// The starter pack waits for the campaign level, while the battle pass was on offer after an
	// arena from the start.
	Campaign.Get().SetLevel(4);
	EXPECT_EQ(promotion.FindOfferId(MissionComplete), starterPack);
	EXPECT_NE(promotion.FindVisualConfig(starterPack), nullptr);
	EXPECT_EQ(promotion.FindVisualConfig(OfferId("CashSmall")), nullptr);

	Get<IOfferService>().Buy(starterPack);
	EXPECT_EQ(promotion.FindOfferId(MissionComplete), std::nullopt);
	SellNothing();
	EXPECT_EQ(promotion.FindOfferId(ArenaComplete), std::nullopt);
}
