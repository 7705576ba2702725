/*
 * Checks how offers are bought, hidden, timed, logged and listed in the shop. The tests buy
 * through the offer service and compare cash, saved state and signals before and after; some first
 * alter the live configuration to reach a case the regular offers don't cover. Two tests walk
 * through the whole configuration instead, so they also guard offers added to it later. The
 * fixture starts a new game and drops the signals of its setup.
 */
#include "base/records/Json.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/shop/IOfferConfiguration.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterRandomSkillContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/shop/IShopService.h"
#include "metagame/rules/shop/Offer.h"
#include "metagame/rules/shop/OfferSet.h"
#include "metagame/rules/shop/ShopProduct.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/state/OfferSetState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const OfferId cashForAd("CashForAd"), cashSmall("CashSmall"), starterPack("StarterPack");

struct ShopOffers : testing::Test, TestMetagame
{
	ShopOffers()
	{
		StartNewGame();
		Told();
	}

	IOfferService& Offer() { return Get<IOfferService>(); }

	// Content that isn't a resource adds nothing, so a pack is rated by its resources alone: 1000
	// for 2 dollars would give 500. The offer found is dereferenced at once, so the purchase must
	// belong to a configured offer.
	double CashFor(const InAppPurchase& purchase) // for each dollar
	{
		int cash = 0;
		for (const ContentItem& item : Offer().GetContent(*Get<IOfferConfiguration>().FindByInAppProductId(purchase.ProductId)))
			if (const auto* resource = dynamic_cast<const ResourceContent*>(item.Content.Get()))
				cash += resource->Resource->Amount.Value();
		return cash / purchase.PriceUSD;
	}

	// Returns the live record, not a copy, so what a test changes here affects later calls to the
	// services. The id must exist, or the call throws.
	OfferConfig& ConfigOf(OfferId offerId)
	{
		for (Owned<OfferConfig>& offer : Config().OfferSet)
			if (offer->Id == offerId)
				return *offer;
		throw InvalidOperationException("There is no such offer");
	}
};

} // namespace

TEST_F(ShopOffers, CanBeTakenAgainAndAgain)
{
	Heard<CashFlowAnalyticSignal> flows(*this);
	for (int taken = 1; taken <= 2; ++taken)
	{
		int cash = CashInHand();
		EXPECT_EQ(Offer().Buy(cashForAd).size(), 1u);
		EXPECT_EQ(CashInHand(), cash + 250);
		// The log counts each purchase of the same offer, so it follows the loop variable.
		EXPECT_EQ(State().OfferSet->AcceptLog[cashForAd].Count, taken);
	}
	ASSERT_EQ(flows.size(), 2u);
	EXPECT_EQ(flows[0].Source + " " + flows[0].Details, "Ad StoreCase");
	EXPECT_EQ(flows[0].Amount, 250);

	Offer().Buy(cashSmall); // the store took the money
	EXPECT_EQ(flows.size(), 2u);
}

TEST_F(ShopOffers, TakeNothingFromPlayersWhoGetNothing)
{
	OfferConfig& offer = ConfigOf(cashForAd);
	offer.Price = Make<ResourcePrice>(PriceOf(Cash(500)));
	std::string before = WriteDocument(State());
	EXPECT_EQ(ErrorOf([&] { Offer().Buy(cashForAd); }), "Can't pay provided price now");

	Wallet.AddCash(Cash(400));
	before = WriteDocument(State());
	// The player can pay by now, so only the missing content pack can stop the purchase. The whole
	// state is compared to show that the price wasn't taken for nothing. The exchange keeps the
	// real id for the purchase below.
	ContentPackId pack = std::exchange(offer.ContentPackId, ContentPackId("Sold out"));
	EXPECT_EQ(ErrorOf([&] { Offer().Buy(cashForAd); }), "Can't find ContentPackConfig with id Sold out");
	EXPECT_EQ(WriteDocument(State()), before);

	offer.ContentPackId = pack;
	Offer().Buy(cashForAd);
	// The new game starts with 100 cash: 100 + 400 - 500 for the price + 250 from the offer leaves
	// 250.
	EXPECT_EQ(CashInHand(), 250);
}

TEST_F(ShopOffers, SurpriseWhoHasAllSkillsWithSomethingElse)
{
	const auto anySkill = std::make_shared<CharacterRandomSkillContent>();
	// Skills are given until HasUniqueContent turns true, so the purchases below start with no new
	// skill left to give.
	while (!Rewards.HasUniqueContent(*anySkill))
		Rewards.TryApplyContent(anySkill);
	Wallet.AddCash(Cash(10'000'000));
	// What the crate gives varies, so a single purchase would prove little.
	for (int i = 0; i < 200; ++i)
		EXPECT_FALSE(Offer().Buy(OfferId("SupplyCrate")).empty());
}

TEST_F(ShopOffers, SayWhichSkillItWas)
{
	// The cast succeeds only if the purchase reports the actual skill and not the random content
	// it was drawn from. The pointer is merely tested, since the contents it points into may be
	// gone after the statement.
	const auto isSkill = [](const Contents& given) { return dynamic_cast<const SkillContent*>(given.front().get()); };
	int left = 200;
	// The counter is checked first, so nothing is bought once it reaches 0. Ending at 0 means that
	// 200 purchases gave no skill.
	while (left > 0 && !isSkill(Offer().Buy(OfferId("SupplyCrate"))))
		--left;
	EXPECT_GT(left, 0);
}

TEST_F(ShopOffers, GiveCashForWhatThePlayerOwnsWhenHisPaymentArrives)
{
	const OfferId pack("RuvedPack");
	Give(CharacterContent(CharacterId::Ruved, 1));
	int cash = CashInHand();
	EXPECT_EQ(Offer().Buy(pack).size(), 2u);
	// The hero is owned already, so cash takes his place, while the skin is still new and is
	// handed over. The second purchase finds both owned and pays 16,000 + 5,000 = 21,000. Two
	// items are reported each time.
	EXPECT_EQ(CashInHand(), cash + 16'000);
	EXPECT_TRUE(Skins.Get().HasSkin(CharacterSkinId("RuvedTorn")));
	cash = CashInHand();
	EXPECT_EQ(Offer().Buy(pack).size(), 2u);
	EXPECT_EQ(CashInHand(), cash + 16'000 + 5'000);
}

TEST_F(ShopOffers, HideFromWhoHasThem)
{
	EXPECT_FALSE(Offer().NeedToHide(starterPack));
	Offer().Buy(starterPack);
	EXPECT_TRUE(Offer().NeedToHide(starterPack));
	EXPECT_FALSE(Offer().NeedToHide(cashSmall));
}

TEST_F(ShopOffers, DontSellHeroesToThoseWhoHaveThem)
{
	for (const OfferConfig& offer : Records(Config().OfferSet))
		for (const ContentItem& item : Offer().GetContent(offer.Id))
			if (const auto* hero = dynamic_cast<const CharacterContent*>(item.Content.Get()))
			{
				// Heroes given in earlier rounds stay with the player, so this also fails if two
				// offers contain the same hero.
				EXPECT_FALSE(Offer().NeedToHide(offer.Id)) << offer.Id.View();
				Give(*hero);
				EXPECT_TRUE(Offer().NeedToHide(offer.Id)) << offer.Id.View();
			}
}

TEST_F(ShopOffers, AreCheaperWhereTheySaySo)
{
	// The best rate among the consumable purchases has to be known before the second loop, because
	// each discounted purchase must beat it, not just equal it.
	double best = 0;
	for (const InAppPurchase& purchase : Records(Config().InAppPurchaseSet))
		if (purchase.Type == InAppPurchaseType::Consumable)
			best = std::max(best, CashFor(purchase));
	for (const InAppPurchase& purchase : Records(Config().InAppPurchaseSet))
		if (purchase.Discount > 0)
		{
			EXPECT_GT(CashFor(purchase), best) << purchase.Id.View();
		}
}

TEST_F(ShopOffers, AreThereForAWhileUnlessTheyAreConstant)
{
	const IOfferConfiguration& configuration = Get<IOfferConfiguration>();
	const IDateTimeProvider& clock = Get<IDateTimeProvider>();
	// Works on the same state as the service, which is why an offer added here can be found
	// through Offer() below.
	OfferSet offers(State().OfferSet.Share(), configuration, clock);
	// A constant offer is available anyway, so adding it is refused.
	EXPECT_FALSE(offers.Add(offers.Get(cashSmall)));

	ConfigOf(cashSmall).IsConstant = false;
	// Once it isn't constant, the offer exists only while it is in the set. Accepting it before
	// that raises no error and records nothing.
	EXPECT_EQ(ErrorOf([&] { Offer().Get(cashSmall); }), "Can't find offer with id CashSmall");
	offers.Accept(cashSmall);
	EXPECT_FALSE(offers.IsAccepted(cashSmall));

	// The fixture's Offer() method hides the class of that name, so the type has to be qualified.
	rooftop::Offer handedOut(cashSmall, configuration, clock);
	EXPECT_TRUE(offers.Add(handedOut));
	// An offer that is already in the set isn't added twice.
	EXPECT_FALSE(offers.Add(handedOut));
	EXPECT_TRUE(Offer().Get(cashSmall).IsActive());
	// About a hundred years, to outlast the offer's duration. The starter pack, whose
	// configuration wasn't touched, stays active.
	Wait(Duration::FromDays(36'500));
	EXPECT_TRUE(Offer().Get(cashSmall).IsExpired());
	EXPECT_TRUE(Offer().Get(starterPack).IsActive());
}

TEST_F(ShopOffers, RememberWhenTheyWereShown)
{
	EXPECT_FALSE(Offer().WasShown(starterPack, OfferShowReason::Startup));
	Offer().LogShow(starterPack, OfferShowReason::Startup);
	Offer().LogShow(starterPack, OfferShowReason::Startup);
	EXPECT_THAT(Told(), ElementsAre("Save", "Save"));
	EXPECT_TRUE(Offer().WasShown(starterPack, OfferShowReason::Startup));
	// Shows are logged by reason, so those at startup don't count for another one.
	EXPECT_FALSE(Offer().WasShown(starterPack, OfferShowReason::MissionComplete));
	EXPECT_EQ(State().OfferSet->ShowLog[OfferShowReason::Startup].Count(), 2);
}

TEST_F(ShopOffers, StandInTheShopAsTheyAreConfigured)
{
	auto& shop = Get<IShopService>();
	Offer().Buy(starterPack);
	std::vector<ShopProduct> products = shop.GetAllProducts();
	ASSERT_GE(products.size(), 2u);
	EXPECT_EQ(products[0].OfferId(), starterPack) << "hiding is up to the popup";
	EXPECT_EQ(products[1].OfferId(), OfferId("SupplyCrate"));
	EXPECT_TRUE(products[1].ForAd());

	EXPECT_FALSE(shop.GetProduct(cashSmall).ForAd());
	// One ad token in the price is enough to make a product count as one for an ad, even next to
	// cash.
	ConfigOf(cashSmall).Price = Make<ResourcePrice>(PriceOf(Cash(10), AdToken(1)));
	EXPECT_TRUE(shop.GetProduct(cashSmall).ForAd());
	EXPECT_THROW(shop.GetProduct(OfferId("Umbrella")), InvalidOperationException);
}
