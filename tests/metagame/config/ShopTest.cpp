/*
 * These tests follow the shop data from both ends: from an offer to its price, contents and hide
 * condition, and from a store product id back to the offer that sells it. The Offers fixture links
 * offers to purchases by id and purchases to store products, with some ids shared to make the
 * order of the search visible. The last test covers the shop page, where products refer to
 * categories by name.
 */
#include "base/Errors.h"
#include "metagame/config/shop/InAppPurchaseConfiguration.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/config/shop/OfferConfiguration.h"
#include "metagame/config/shop/ShopConfig.h"
#include "metagame/config/shop/ShopProductConfiguration.h"
#include "metagame/info/IRegularShopProductVisualInfo.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/resources/InAppPurchasePrice.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::ThrowsMessage;

namespace {

struct Offers : testing::Test, GivenConfig
{
	Offers()
	{
		// Pack and Other share one store product, and no offer sells Alone.
		Write(Config.InAppPurchaseSet, R"([
			{ "Id": "Pack", "ProductId": "store.pack" },
			{ "Id": "Alone", "ProductId": "store.alone" },
			{ "Id": "Other", "ProductId": "store.pack" }])");
		// Later stands before First but is sold through Other. Cheap has a price in resources, so
		// the search by store product has to pass over it.
		Write(Config.OfferSet, R"([
			{ "Id": "Cheap", "ContentPackId": "Crate", "Price": { "$type": "ResourcePrice", "Resources": [] } },
			{ "Id": "Later", "Price": { "$type": "InAppPurchasePrice", "PurchaseId": "Other" } },
			{ "Id": "First", "IsConstant": true, "Price": { "$type": "InAppPurchasePrice", "PurchaseId": "Pack" },
				"HideCondition": { "$type": "CampaignLevelEqualsConditionConfig", "Level": 2 } },
			{ "Id": "Second", "Price": { "$type": "InAppPurchasePrice", "PurchaseId": "Pack" } }])");
	}

	OfferConfiguration Configuration{*this};
	OfferId Cheap{"Cheap"}, First{"First"};
};

} // namespace

TEST_F(Offers, AreKnownById)
{
	EXPECT_TRUE(Configuration.IsConstant(First));
	EXPECT_FALSE(Configuration.IsConstant(Cheap));
	// A price with an empty list of resources counts as zero.
	EXPECT_TRUE(Configuration.GetPrice(Cheap).IsZero());
	EXPECT_EQ(Configuration.GetContentPack(Cheap), ContentPackId("Crate"));
	EXPECT_TRUE(Configuration.GetHideCondition(First));
	// A hide condition is optional, and its absence is reported as an empty result rather than an
	// exception.
	EXPECT_FALSE(Configuration.GetHideCondition(Cheap));
	EXPECT_THAT([&] { Configuration.GetPrice(OfferId("Rare")); },
		ThrowsMessage<ConfigurationException>("Can't find OfferConfig with id Rare"));
	EXPECT_THROW(Configuration.IsConstant(OfferId("")), ArgumentException);
}

// The way back has two steps, from the product to a purchase and from the purchase to an offer,
// and either may find nothing.
TEST_F(Offers, AreFoundByWhatTheStoreSold)
{
	// The first purchase with this product is Pack, and the first offer priced with Pack is First.
	// Later comes earlier in the list but uses Other, so searching the offers directly by product
	// would give a different answer.
	EXPECT_EQ(Configuration.FindByInAppProductId(InAppProductId("store.pack")), First);
	// The product store.alone has a purchase but no offer, and store.gone not even a purchase.
	// Both give nullopt.
	EXPECT_EQ(Configuration.FindByInAppProductId(InAppProductId("store.alone")), std::nullopt);
	EXPECT_EQ(Configuration.FindByInAppProductId(InAppProductId("store.gone")), std::nullopt);
	EXPECT_THROW(Configuration.FindByInAppProductId(InAppProductId()), ArgumentNullException);

	InAppPurchaseConfiguration purchases(*this);
	// In this direction a shared product is no problem, because the purchase id is unique.
	EXPECT_EQ(purchases.GetProductId(InAppPurchaseId("Other")), InAppProductId("store.pack"));
	EXPECT_THAT([&] { purchases.GetPurchase(InAppPurchaseId("Gone")); },
		ThrowsMessage<ConfigurationException>("Can't find InAppPurchase with in-app purchase id Gone"));
	EXPECT_THROW(purchases.GetPurchase(InAppPurchaseId("")), ArgumentException);
}

TEST(Shop, ShowsProductsInTheirCategory)
{
	GivenConfig given;
	// Cash is listed twice, the second time with neither category nor visual, so the lookups below
	// succeed only if they use the first entry. Hat names a category that is not defined.
	given.Write(given.Config.Shop, R"({
		"ShopCategorySet": [{ "CategoryName": "Currency", "ButtonIconId": "Icon_Cash" }],
		"ShopProductSet": [
			{ "CategoryName": "Currency", "OfferId": "Cash",
				"VisualConfig": { "$type": "RegularShopProductVisualConfig", "Size": "Tall" } },
			{ "CategoryName": "Hats", "OfferId": "Hat", "VisualConfig": { "$type": "PremiumShopProductVisualConfig" } },
			{ "OfferId": "Cash" }] })");
	ShopProductConfiguration shop(given);
	OfferId cash("Cash"), hat("Hat");

	// The list keeps the repeated product and also the one whose category is unknown.
	EXPECT_THAT(shop.GetAllProducts(), ElementsAre(cash, hat, cash));
	EXPECT_EQ(shop.GetCategoryInfo(cash).ButtonIconId, SpriteAssetId("Icon_Cash"));
	// The cast is to a reference, so a visual of the wrong kind throws and fails the test.
	auto& card = dynamic_cast<const IRegularShopProductVisualInfo&>(shop.GetVisualInfo(cash));
	EXPECT_EQ(card.Size, RegularShopProductSize::Tall);
	// Hat sets no sprite in its JSON, so this is the default of its visual config.
	EXPECT_EQ(shop.GetVisualInfo(hat).PriceButtonSpriteId, SpriteAssetId("Shop_Button_Green"));

	// The product is found but its category is not, and the message names the category. For Shoe
	// the product itself is missing.
	EXPECT_THAT([&] { shop.GetCategoryInfo(hat); },
		ThrowsMessage<ConfigurationException>("Can't find ShopCategoryConfig for categoryName Hats"));
	EXPECT_THAT([&] { shop.GetVisualInfo(OfferId("Shoe")); },
		ThrowsMessage<ConfigurationException>("Can't find ShopProductConfig for offerId Shoe"));
	EXPECT_THROW(shop.GetCategoryInfo(OfferId("")), ArgumentException);
}
