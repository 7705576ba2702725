/*
 * Checks a Property, a value that tells its listeners of changes: a new listener hears the current
 * value at once, setting an equal value is silent, and SetAndTell speaks regardless. It also
 * covers handlers that set, destroy or throw, and how copying and descriptions treat the value.
 */
#include "base/events/Property.h"

using namespace rooftop;
using testing::ElementsAre;

TEST(Property, TellsItsValueAtOnceAndThenOnlyChanges)
{
	Property<int> health = 100;
	std::vector<int> seen;
	const Property<int>& shown = health; // to be read and watched only
	auto watching = shown.Subscribe([&](int value) { seen.push_back(value); });

	health.Set(100);
	health.Set(80);
	health.SetAndTell(80);
	EXPECT_THAT(seen, ElementsAre(100, 80, 80));

	watching.End();
	health.Set(60);
	EXPECT_EQ(shown.Value(), 60);
	EXPECT_EQ(seen.size(), 3u);
}

TEST(Property, WhenAHandlerSetsItAgainTheOuterRoundEnds)
{
	Property<std::string> state;
	std::vector<std::string> seen;
	auto correcting = state.Subscribe([&](const std::string& value) {
		if (value == "broken")
			state.Set("mended");
		seen.push_back("first " + value); // still the value that it was told
	});
	auto behind = state.Subscribe([&](const std::string& value) { seen.push_back("second " + value); });
	seen.clear();

	state.Set("broken");
	// The nested Set tells both listeners "mended" first. The outer round then ends, so the second
	// listener never hears "broken".
	EXPECT_THAT(seen, ElementsAre("first mended", "second mended", "first broken"));
}

TEST(Property, MayBeSetOrDieWhileANewListenerIsTold)
{
	auto amount = std::make_unique<Property<int>>(1);
	std::vector<int> seen;
	auto raising = amount->Subscribe([&](int value) {
		seen.push_back(value);
		if (value < 3)
			amount->Set(value + 1);
		else
			amount.reset();
	});
	EXPECT_THAT(seen, ElementsAre(1, 2, 3));
}

TEST(Property, AFailingHandlerIsNotKept)
{
	Property<int> amount = 1;
	auto fail = [] { throw std::runtime_error("broken"); };
	EXPECT_THROW(auto failing = amount.Subscribe(fail), std::runtime_error);
	// This would throw out of the test if the failed handler had been kept.
	amount.Set(2);
}

namespace {

struct Wallet
{
	Property<int> Amount = 5;
	int Level = 1;
	DESCRIBED(Wallet)
};

} // namespace

namespace rooftop {
DESCRIBE(Wallet, Amount, Level)
}

TEST(Property, ACopiedRecordTakesTheValueAndLeavesTheListeners)
{
	Wallet wallet;
	int shown = 0;
	const Subscription view = wallet.Amount.Subscribe([&](int amount) { shown = amount; });
	EXPECT_EQ(shown, 5);

	Wallet copy = wallet;
	copy.Amount.Set(7);
	EXPECT_EQ(shown, 5);
	// Assignment changes the value in place, from 5 to 7, so wallet's listener stays and hears it;
	// the copy was made without listeners.
	wallet = copy;
	EXPECT_EQ(shown, 7);
}

TEST(Property, IsItsValueInADescription)
{
	Wallet wallet;
	const Description& description = *RecordOf<Wallet>::Members[0].Type;
	ASSERT_EQ(description.Shape, Shape::Optional);
	// A Property is described like an optional that holds its value: Find gives a pointer to read
	// the 5, Emplace one to write the 8.
	EXPECT_EQ(*static_cast<const int*>(description.Optional->Find(&wallet.Amount)), 5);
	*static_cast<int*>(description.Optional->Emplace(&wallet.Amount)) = 8;
	EXPECT_EQ(wallet.Amount.Value(), 8);
}
