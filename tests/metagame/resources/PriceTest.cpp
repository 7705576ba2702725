/*
 * Checks the two kinds of price, one paid in resources and one by an in-app purchase. It covers
 * when a price counts as zero, how a resource is found in it, which arguments are refused and what
 * is written to documents.
 */
#include "base/Errors.h"
#include "base/records/Json.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/resources/InAppPurchasePrice.h"
#include "metagame/resources/ResourcePrice.h"

using namespace rooftop;

TEST(Price, IsZeroWhenItAsksForNothing)
{
	// A price of 0 cash still asks for a resource, so it isn't zero; IsZero doesn't look at
	// amounts.
	List<Owned<IResource>> noMoney;
	noMoney.Add(Make<Cash>(0));
	EXPECT_FALSE(ResourcePrice(std::move(noMoney)).IsZero());
	EXPECT_TRUE(ResourcePrice::Zero.IsZero());
	EXPECT_TRUE(InAppPurchasePrice::Zero.IsZero());
	EXPECT_FALSE(InAppPurchasePrice(InAppPurchaseId("NoAds")).IsZero());
}

TEST(Price, FindsResourcesByKind)
{
	List<Owned<IResource>> resources;
	resources.Add(Make<Cash>(40));
	resources.Add(Make<Cash>(2));
	ResourcePrice price(std::move(resources));
	// The first cash entry is returned as it is: 40, not the sum of 42.
	EXPECT_EQ(*price.FindResource<Cash>(), Cash(40));
	EXPECT_FALSE(price.HasResource<HeroToken>());
}

TEST(Price, RefusesMissingArguments)
{
	// An empty list counts as a missing argument, so a free price has to come from
	// ResourcePrice::Zero.
	EXPECT_THROW(ResourcePrice(List<Owned<IResource>>()), ArgumentNullException);
	// With parentheses this line would declare a function instead of making a price.
	EXPECT_THROW(InAppPurchasePrice{InAppPurchaseId()}, ArgumentNullException);
	EXPECT_THROW(InAppPurchasePrice{InAppPurchaseId("")}, ArgumentException);
}

TEST(Price, IsSavedWithItsKinds)
{
	List<Owned<IResource>> resources;
	resources.Add(Make<Cash>(40));
	List<Owned<IPrice>> prices;
	prices.Add(Make<ResourcePrice>(std::move(resources)));
	prices.Add(Make<InAppPurchasePrice>(InAppPurchaseId("NoAds")));

	std::string document = WriteDocument(prices);
	EXPECT_EQ(document, R"([{"$type":"ResourcePrice","Resources":[{"$type":"Cash","Amount":40}]},)"
		R"({"$type":"InAppPurchasePrice","PurchaseId":"NoAds"}])");
	List<Owned<IPrice>> read;
	ReadDocument(document, *DescriptionOf<List<Owned<IPrice>>>(), &read);
	EXPECT_EQ(WriteDocument(read), document);
}

TEST(InAppPurchase, StoreProductsAreNeverPartOfADocument)
{
	// The store ids are filled in so that their absence from the document proves something.
	InAppPurchase purchase{.Id = InAppPurchaseId("Gems"), .iOsId = "gems.1", .ProductId = InAppProductId("gems.2")};
	EXPECT_EQ(WriteDocument(purchase), R"({"Id":"Gems","Type":0,"PriceUSD":0.0,"FullPriceUSD":0.0,"Discount":0.0})");
}
