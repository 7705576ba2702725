/*
 * These tests cover the promotions: heroes offered at campaign levels, premium offers shown on an
 * occasion, the no-ads level, the premium subscription and the rating request. Each one writes
 * JSON into a GivenConfig, builds the matching configuration over it and checks the answers. The
 * premium offers also need a condition service, which their fixture plays itself so that it can
 * count the questions. Several tests change the config after the configuration was built and
 * expect the change to be seen.
 */
#include "base/Errors.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/config/promotions/PremiumSubscriptionConfig.h"
#include "metagame/config/promotions/PremiumSubscriptionConfiguration.h"
#include "metagame/config/promotions/PromoCharacterConfig.h"
#include "metagame/config/promotions/PromoCharactersConfiguration.h"
#include "metagame/config/promotions/PromoNoAdsConfiguration.h"
#include "metagame/config/promotions/PromoPremiumOfferConfig.h"
#include "metagame/config/promotions/PromoPremiumOfferConfiguration.h"
#include "metagame/config/promotions/RateUsConfiguration.h"
#include "metagame/config/shop/InAppPurchaseConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/InAppPurchase.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::ThrowsMessage;

// Level 9 and the offer TwoHeroes both occur twice in the data, which separates the lookups that
// take the first match from those that insist on a single one.
TEST(PromotedHeroes, HaveOneLevelEach)
{
	GivenConfig given;
	given.Write(given.Config.PromoCharacterSet, R"([
		{ "CampaignLevel": 5, "CharacterId": "Varu", "OfferId": "VaruPack" },
		{ "CampaignLevel": 9, "CharacterId": "Ruved", "OfferId": "RuvedPack" },
		{ "CampaignLevel": 9, "CharacterId": "Vurever", "OfferId": "TwoHeroes" },
		{ "CampaignLevel": 12, "CharacterId": "Ruved", "OfferId": "TwoHeroes" }])");
	PromoCharactersConfiguration promotions(given);

	EXPECT_TRUE(promotions.HasOffer(5));
	EXPECT_FALSE(promotions.HasOffer(6));
	// Two heroes have level 9, and both getters take the first, so the offer and the character
	// belong to the same entry.
	EXPECT_EQ(promotions.GetOfferId(9), OfferId("RuvedPack"));
	EXPECT_EQ(promotions.GetOfferCharacterId(9), CharacterId::Ruved);
	EXPECT_EQ(promotions.GetCampaignLevel(OfferId("VaruPack")), 5);

	// Unlike the getters above, this check does not accept two entries for one level.
	EXPECT_THROW(promotions.HasOffer(9), InvalidOperationException);
	EXPECT_THAT([&] { promotions.GetOfferId(6); },
		ThrowsMessage<ConfigurationException>("Can't find PromoCharacterConfig for campaign level 6"));
	// TwoHeroes is found at levels 9 and 12 and Hat at none. Either way there is no single level
	// to return, and the exception is the same.
	EXPECT_THROW(promotions.GetCampaignLevel(OfferId("TwoHeroes")), InvalidOperationException);
	EXPECT_THROW(promotions.GetCampaignLevel(OfferId("Hat")), InvalidOperationException);
	EXPECT_THROW(promotions.GetCampaignLevel(OfferId("")), ArgumentException);
}

namespace {

// The conditions of these tests hold if their level is 1.
struct PremiumOffers : testing::Test, GivenConfig, IConditionService
{
	// The cast is to a reference, so a condition of another type throws std::bad_cast instead of
	// passing quietly.
	bool Check(const IConditionConfig& config) override
	{
		++Asked;
		return dynamic_cast<const CampaignLevelEqualsConditionConfig&>(config).Level == 1;
	}

	std::vector<OfferId> Available(OfferShowReason reason) { return Configuration.FindAvailableOfferIds(reason); }

	// Counts the calls of Check, which shows where the search stopped.
	int Asked = 0;
	// The fixture is passed twice, first as the source of the config and then as the service that
	// checks conditions.
	PromoPremiumOfferConfiguration Configuration{*this, *this};
};

} // namespace

TEST_F(PremiumOffers, ShowByTheFirstConditionForAnOccasion)
{
	// Late and Early each have two entries for MissionComplete with opposite results, and only the
	// first may decide. The second entry of Late has no conditions and would hold, so Late would
	// wrongly show up if the search went on to it.
	Write(Config.PromoPremiumOfferSetConfig, R"([
		{ "OfferId": "Late", "ShowConditions": [
			{ "ShowReason": "MissionComplete", "ConditionConfigs": [
				{ "$type": "CampaignLevelEqualsConditionConfig", "Level": 0 },
				{ "$type": "CampaignLevelEqualsConditionConfig", "Level": 1 }] },
			{ "ShowReason": "MissionComplete", "ConditionConfigs": [] }] },
		{ "OfferId": "Early", "Visual": { "LocalizedTitleKey": "Offer/Early" }, "ShowConditions": [
			{ "ShowReason": "MissionComplete", "ConditionConfigs": [
				{ "$type": "CampaignLevelEqualsConditionConfig", "Level": 1 }] },
			{ "ShowReason": "MissionComplete", "ConditionConfigs": [
				{ "$type": "CampaignLevelEqualsConditionConfig", "Level": 0 }] }] },
		{ "OfferId": "Start", "ShowConditions": [{ "ShowReason": "Startup", "ConditionConfigs": [] }] },
		{ "OfferId": "Never" }])");
	OfferId late("Late"), early("Early"), start("Start"), never("Never");

	EXPECT_THAT(Available(OfferShowReason::MissionComplete), ElementsAre(early));
	// Late fails at its first condition, which is one question, and Early passes with its only
	// one, which is the second. Asking further conditions or entries would raise the count.
	EXPECT_EQ(Asked, 2);
	// An entry without conditions holds for its occasion.
	EXPECT_THAT(Available(OfferShowReason::Startup), ElementsAre(start));
	EXPECT_THAT(Available(OfferShowReason::AfterInterstitial), IsEmpty());
	// Here neither occasions nor conditions matter, and the order is that of the config.
	EXPECT_THAT(Configuration.GetAllOfferIds(), ElementsAre(late, early, start, never));
	EXPECT_EQ(Configuration.FindVisual(early)->LocalizedTitleKey, LocalizationId("Offer/Early"));
	// An unknown offer has no visual, which is not an error here.
	EXPECT_FALSE(Configuration.FindVisual(OfferId("Hat")));
}

// The required level itself is enough: with 4 required, 3 fails and 4 passes.
TEST(NoAdsPromotion, StartsAtItsLevel)
{
	GivenConfig given;
	given.Write(given.Config.PromoNoAds, R"({ "CampaignPlusSideLevelRequired": 4 })");
	PromoNoAdsConfiguration promotion(given);
	EXPECT_FALSE(promotion.IsCampaignPlusSideLevelSatisfy(3));
	EXPECT_TRUE(promotion.IsCampaignPlusSideLevelSatisfy(4));
}

TEST(PremiumSubscription, GivesEveryCallerARewardOfItsOwn)
{
	GivenConfig given;
	given.Write(given.Config.InAppPurchaseSet, R"([{ "Id": "Monthly", "ProductId": "store.monthly" }])");
	given.Write(given.Config.PremiumSubscription, R"({ "PurchaseId": "Monthly", "DailyRewardTimerMinutes": 1440,
		"DailyReward": { "Content": { "$type": "ResourceContent", "Resource": { "$type": "Cash", "Amount": 50 } } } })");
	InAppPurchaseConfiguration purchases(given);
	PremiumSubscriptionConfiguration subscription(given, purchases);

	// Returns a reference into the content of the item. For a temporary item it is good only until
	// the end of the full expression, so it must not be stored.
	auto amount = [](const ContentItem& item) -> Property<int>& {
		return dynamic_cast<ResourceContent&>(*item.Content).Resource->Amount;
	};
	// Changing this reward to 70 must leave the config alone, so the next caller still gets 50.
	ContentItem first = subscription.DailyReward();
	amount(first).Set(70);
	EXPECT_EQ(amount(subscription.DailyReward()).Value(), 50);

	// The setter writes to the shared config, which is why a second configuration over the same
	// data reads the new value.
	subscription.SetDailyRewardTimerMinutes(0.5f);
	EXPECT_EQ(PremiumSubscriptionConfiguration(given, purchases).DailyRewardTimerMinutes(), 0.5f);
	EXPECT_EQ(subscription.ProductId(), InAppProductId("store.monthly"));
	// No purchase is called Yearly. The product id is resolved at each call, so the subscription
	// built earlier fails now.
	given.Config.PremiumSubscription->PurchaseId = InAppPurchaseId("Yearly");
	EXPECT_THROW(subscription.ProductId(), ConfigurationException);
}

TEST(RateUs, IsAskedAfterSomeLevels)
{
	GivenConfig given;
	given.Write(given.Config.RateUs, "{}");
	RateUsConfiguration rateUs(given);
	// Without a list of levels the request is never due.
	EXPECT_FALSE(rateUs.ShouldShowAfterLevel(0));
	given.Write(given.Config.RateUs, R"({ "Levels": [3, 7] })");
	// Levels are matched exactly and are not thresholds: 5 lies between 3 and 7 and gets no
	// request.
	EXPECT_TRUE(rateUs.ShouldShowAfterLevel(7));
	EXPECT_FALSE(rateUs.ShouldShowAfterLevel(5));
}
