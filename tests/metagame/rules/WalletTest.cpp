/*
 * Checks how the inventory takes in and gives out resources, how prices are paid and how they are
 * sorted. The wallet, the models and the fixture's inventory work on the same state, so a change
 * made through one is seen through the others. No game is started, so each purse begins empty. Two
 * types of the tests' own stand for kinds that the rules don't support.
 */
#include "base/sequences/MergeSort.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/resources/InAppPurchasePrice.h"
#include "metagame/resources/Toxin.h"
#include "metagame/rules/game/Game.h"
#include "metagame/rules/wallet/IPriceModel.h"
#include "metagame/rules/wallet/IResourceModel.h"
#include "metagame/rules/wallet/PriceComparerFactory.h"
#include "metagame/state/InventoryState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;

namespace rooftop {

struct Gems final : Resource
{
	explicit Gems(int amount = 0) : Resource(amount) {}
	DESCRIBED(Gems)
};
DESCRIBE_DERIVED(Gems, IResource)

struct Favour final : IPrice
{
	// Not zero, so it can't pass for a price with nothing to pay.
	bool IsZero() const override { return false; }
	DESCRIBED(Favour)
};
DESCRIBE(Favour)

} // namespace rooftop

namespace {

struct Purse : testing::Test, TestMetagame
{
	// Shares the inventory of the state that exists now. Starting a game afterwards would replace
	// that state and leave this one behind.
	Inventory Held{State().Inventory.Share()};
	IResourceModel& Resources = Get<IResourceModel>();
	IPriceModel& Payments = Get<IPriceModel>();
};

} // namespace

TEST_F(Purse, HoldsEachKindOfResource)
{
	// Parts of two heroes, because the amounts are kept for each hero separately.
	const CharacterParts varu(CharacterId::Varu, 5), ruved(CharacterId::Ruved, 5);
	const Cash cash(5);
	const HeroToken heroToken(5);
	const AdToken adToken(5);
	const Toxin toxin(5);
	const std::vector<const IResource*> fives = {&cash, &heroToken, &adToken, &toxin, &varu, &ruved};
	for (const IResource* five : fives)
	{
		// Names the resource in the message when a check in the loop fails.
		SCOPED_TRACE(five->ToString());
		EXPECT_EQ(Resources.GetResourceAmount(Held, *five), 0);
		EXPECT_FALSE(Resources.CanTakeResource(Held, *five));
		EXPECT_EQ(ErrorOf([&] { Resources.TakeResource(Held, *five); }), "The resource can't be taken now");

		// The amount goes from 0 to 10, then to 5 and back to 0, so each resource leaves nothing
		// for the next.
		Resources.AddResource(Held, *five);
		Resources.AddResource(Held, *five);
		Resources.TakeResource(Held, *five);
		EXPECT_EQ(Resources.GetResourceAmount(Held, *five), 5);
		Resources.TakeResource(Held, *five); // all that is left
		EXPECT_EQ(Resources.GetResourceAmount(Held, *five), 0);
	}
	EXPECT_EQ(State().Inventory->CharacterParts.Count(), 2); // an entry comes with the first question
	EXPECT_EQ(Stats.CumulativeIncome(), 10); // cash alone
	EXPECT_EQ(Stats.CumulativeExpense(), 10);
}

TEST_F(Purse, RefusesWhatItDoesntKnow)
{
	EXPECT_EQ(ErrorOf([&] { Resources.AddResource(Held, Gems(1)); }), "The resource type Gems is not supported");
	// Taking asks first whether the resource can be taken, so an unknown kind gets this message
	// and not the one about its type, even for an amount of 0.
	EXPECT_EQ(ErrorOf([&] { Resources.TakeResource(Held, Gems(0)); }), "The resource can't be taken now");
	EXPECT_EQ(ErrorOf([&] { Payments.PayPrice(Held, Favour()); }), "The price type Favour is not supported");
}

TEST_F(Purse, ShowsEveryChangeToThoseWhoWatch)
{
	std::vector<int> amounts;
	Subscription watching = Wallet.GetCash().Amount.Subscribe([&](int amount) { amounts.push_back(amount); });
	Wallet.AddCash(Cash(100));
	Payments.PayPrice(Held, PriceOf(Cash(30)));
	// The watcher hears the current amount, 0, as soon as it subscribes, then 100 and 100 - 30 =
	// 70.
	EXPECT_THAT(amounts, ElementsAre(0, 100, 70));
	EXPECT_THAT(Told(), ElementsAre("Save", "Save", "Save")); // two of them for the statistics
}

TEST_F(Purse, PaysInFullOrNotAtAll)
{
	Wallet.AddCash(Cash(100));
	Wallet.AddToxin(Toxin(3));

	struct
	{
		ResourcePrice Price;
		bool CanPay;
	} cases[] = {
		{PriceOf(), true},
		{PriceOf(Cash(100)), true},
		{PriceOf(Cash(101)), false},
		{PriceOf(Cash(100), Toxin(3)), true},
		{PriceOf(Cash(100), Toxin(4)), false},
		{PriceOf(Cash(60), Toxin(1), Cash(60)), false}, // one kind twice
	};
	// Amounts of one kind are added up before they are compared: 60 fits into 100 and so does the
	// other 60, but 120 doesn't.
	for (const auto& [price, canPay] : cases)
	{
		EXPECT_EQ(Prices.CanPay(price), canPay);
		if (!canPay)
		{
			EXPECT_EQ(ErrorOf([&] { Payments.PayPrice(Held, price); }), "Can't pay provided price now");
		}
	}
	// Nothing was taken by the refused payments, not even the cash of a price that lacked only
	// toxin.
	EXPECT_EQ(Wallet.GetCash().Amount.Value(), 100);

	// Again one kind twice, but 60 + 40 is just what is there.
	Payments.PayPrice(Held, PriceOf(Cash(60), Toxin(1), Cash(40)));
	EXPECT_EQ(Wallet.GetCash().Amount.Value(), 0);
	EXPECT_EQ(Wallet.GetToxin().Amount.Value(), 2);
	// Passes if nothing is thrown, though no cash is left by now.
	Payments.PayPrice(Held, InAppPurchasePrice(InAppPurchaseId("Hero"))); // the store takes it
}

TEST(Prices, AreSortedByCash)
{
	// The cash stands second in the cheaper price, so it has to be found at any place in the list.
	const ResourcePrice dear = PriceOf(Cash(100)), cheap = PriceOf(HeroToken(9), Cash(40));
	const ResourcePrice tokens = PriceOf(HeroToken(1));
	// Takes the prices by value and so sorts a copy.
	auto sorted = [](SortOrder order, std::vector<const IPrice*> prices) {
		PriceComparer compare = PriceComparerFactory::Create(order);
		MergeSort(prices, [&](const IPrice* first, const IPrice* second) { return compare(first, second) < 0; });
		return prices;
	};
	// A missing price comes before the cheapest here and after it in descending order.
	EXPECT_THAT(sorted(SortOrder::Ascending, {&dear, nullptr, &cheap}), ElementsAre(nullptr, &cheap, &dear));
	EXPECT_THAT(sorted(SortOrder::Descending, {nullptr, &cheap, &dear}), ElementsAre(&dear, &cheap, nullptr));
	// A price without cash can't be ranked against one with cash, so they count as equal.
	EXPECT_EQ(PriceComparerFactory::Create(SortOrder::Ascending)(&dear, &tokens), 0);

	// A set keeps each answer once and in order, so the fifty calls together must have given all
	// three.
	std::set<int> answers;
	for (int i = 0; i < 50; ++i)
		answers.insert(PriceComparerFactory::Create(SortOrder::Random)(&dear, &cheap));
	EXPECT_THAT(answers, ElementsAre(-1, 0, 1));
	// An unknown order is refused when the comparer is made, not at the first comparison.
	EXPECT_EQ(ErrorOf([] { PriceComparerFactory::Create(SortOrder(7)); }),
		"The sort order of type 7 is not supported yet.");
}
