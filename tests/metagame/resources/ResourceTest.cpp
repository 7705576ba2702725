/*
 * Checks resource arithmetic, comparison, printing and summing of lists. The static operations
 * return new resources, while the member operations change the amount in place and tell its
 * subscribers. Both refuse resources that don't match. The helpers at the top turn exceptions and
 * lists into text, so that one comparison covers message, order and amounts.
 */
#include "base/Errors.h"
#include "base/records/Json.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/resources/ResourceUtils.h"
#include "metagame/resources/Toxin.h"

using namespace rooftop;

namespace {

// Returns the message of the expected exception; one of an unrelated type passes through and fails
// the test.
template<class Error>
std::string MessageOf(auto&& action)
{
	try
	{
		action();
		return "nothing was thrown";
	}
	catch (const Error& error)
	{
		return error.what();
	}
}

List<Owned<IResource>> ListOf(auto... resources)
{
	// The fold below adds a copy of each argument from left to right, keeping its concrete type.
	List<Owned<IResource>> list;
	(list.Add(Make<decltype(resources)>(resources)), ...);
	return list;
}

// The amount is added after ToString() because cash doesn't print its own. Toxin does, so 5 toxin
// reads "Toxin 5 5".
std::string Print(const List<Owned<IResource>>& resources)
{
	std::string text;
	for (const Owned<IResource>& resource : resources)
		text += resource->ToString() + " " + std::to_string(resource->Amount.Value()) + "; ";
	return text;
}

} // namespace

TEST(Resource, SumsAreNewResources)
{
	Cash five(5), seven(7);
	EXPECT_EQ(*Resource::Add(five, seven), Cash(12));
	// Nothing stops at zero: 5 - 7 gives -2.
	EXPECT_EQ(*Resource::Subtract(five, seven), Cash(-2));
	EXPECT_EQ(five, Cash(5));
	EXPECT_EQ(seven, Cash(7));
}

TEST(Resource, ChangesInPlaceAreSeenByWhoeverWatches)
{
	Cash wallet(5);
	std::vector<int> seen;
	// Subscribing reports the current amount at once, so 5 comes before 5 + 7 = 12 and 12 - 2 =
	// 10.
	Subscription subscription = wallet.Amount.Subscribe([&](int amount) { seen.push_back(amount); });
	wallet.Add(Cash(7));
	wallet.Subtract(Cash(2));
	EXPECT_THAT(seen, testing::ElementsAre(5, 12, 10));

	Owned<IResource> copy = wallet.Clone();
	// The copy has its own amount, and the original's watcher doesn't hear about it.
	copy->Amount.Set(1);
	EXPECT_EQ(wallet, Cash(10));
	EXPECT_EQ(seen.size(), 3u);
}

TEST(Resource, AmountsStayAtTheLimitsOfTheirType)
{
	constexpr int most = std::numeric_limits<int>::max(), least = std::numeric_limits<int>::min();
	EXPECT_EQ(Resource::Add(Cash(most), Cash(1))->Amount.Value(), most);
	// -2 - 2147483647 is one below the smallest int, so the result stays at that limit instead of
	// wrapping round.
	EXPECT_EQ(Resource::Subtract(Cash(-2), Cash(most))->Amount.Value(), least);
}

TEST(Resource, OnlyTheSameKindOfThingIsCalculated)
{
	Cash cash(5);
	HeroToken token(5);
	EXPECT_EQ(MessageOf<ArgumentException>([&] { Resource::Add(cash, token); }),
		"Only matchable resources can be added.");
	EXPECT_EQ(MessageOf<ArgumentException>([&] { cash.Subtract(token); }),
		"Only matchable resources can be subtracted.The resource a type Cash and the resource b type HeroToken.");
	EXPECT_EQ(MessageOf<ArgumentException>([&] { Resource::Compare(cash, token); }),
		"Only matchable resources can be compared.");
	// The refused subtraction must leave the amount untouched.
	EXPECT_EQ(cash, Cash(5));

	// Parts are of the same type but belong to a hero, and parts of different heroes don't match.
	CharacterParts varu(CharacterId::Varu, 3), ruved(CharacterId::Ruved, 3);
	EXPECT_FALSE(varu.IsMatch(ruved));
	EXPECT_TRUE(varu.IsMatch(CharacterParts(CharacterId::Varu, 8)));
	EXPECT_THROW(varu.Add(ruved), ArgumentException);
}

TEST(Resource, AreCompared)
{
	EXPECT_EQ(Cash(3), Cash(3));
	EXPECT_LT(Toxin(3), Toxin(4));
	EXPECT_GE(AdToken(4), AdToken(4));
	// The result is a sign, not the difference of -8.
	EXPECT_EQ(Resource::Compare(Cash(1), Cash(9)), -1);
}

TEST(Resource, Prints)
{
	EXPECT_EQ(Cash(5).ToString(), "Cash");
	EXPECT_EQ(Toxin(5).ToString(), "Toxin 5");
	EXPECT_EQ(CharacterParts(CharacterId::Varu, 5).ToString(), "VaruCharacterParts");
}

TEST(Resource, PartsNeedAHero)
{
	EXPECT_EQ(MessageOf<ArgumentException>([] { CharacterParts(CharacterId(""), 1); }),
		"Argument 'characterId' can't be empty.");
	// A document without the hero is refused by the same rule as a constructor call.
	EXPECT_EQ(MessageOf<ArgumentNullException>([] { ReadDocument<CharacterParts>(R"({"Amount":1})"); }),
		"Argument 'characterId' can't be null.");
}

TEST(ResourceUtils, SumsEachKindWhereItWasMetLast)
{
	auto list = ListOf(Cash(10), Toxin(5));
	// Cash is met again in the second list, so its sum of 10 + 1 moves behind the toxin.
	EXPECT_EQ(Print(ResourceUtils::AppendResources(list, ListOf(Cash(1)))), "Toxin 5 5; Cash 11; ");
	EXPECT_EQ(Print(list), "Cash 10; Toxin 5 5; ");
	// Repeats within a single list are summed too: 10 + 3 = 13, in the place of the last one.
	EXPECT_EQ(Print(ResourceUtils::AppendResources(ListOf(Cash(10), Toxin(5), Cash(3)), {})), "Toxin 5 5; Cash 13; ");
}
