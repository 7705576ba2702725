/*
 * Checks the testers' panel with two containers of options, Kitchen and Fridge. The tests pass
 * texts to Use and look at the fields that the options' callbacks changed, or compare error
 * messages and the output of Print. Both containers list a group "Fridge", and the names "Open"
 * and "Lamp" occur more than once, so merging groups and choosing among equal names are tested
 * too.
 */
#include "app/testing/DebugOptions.h"
#include "app/testing/DebugOptionsPanel.h"
#include "app/testing/ICheatOptions.h"
#include "base/ids/CharacterId.h"
#include "metagame/contents/Rarity.h"
#include "tests/ErrorOf.h"

#include <gtest/gtest.h>

using namespace rooftop;

namespace {

struct KitchenOptions final : ICheatOptions
{
	void ListOptions(DebugOptions& options) override
	{
		options.Group("Oven");
		options.Value("Heat", Heat, 0);
		options.Value("Is On", IsOn);
		options.Action("Open", [this] { ++OvenOpened; });
		// Throws on purpose: Print has to show the message in place of the value.
		options.Shown("Smell", []() -> std::string { throw InvalidOperationException("Nobody can smell that."); });
		options.Group("Fridge", 2);
		options.Action("Open", [this] { ++FridgeOpened; });
		options.Choice("Cook", Cook, [] { return std::vector{CharacterId("Korvex"), CharacterId("Varu")}; });
		options.Value("Eggs", [this] { return Eggs; }, [this](Rarity eggs) { Eggs = eggs; });
	}

	int Heat = 0;
	bool IsOn = false;
	int OvenOpened = 0;
	int FridgeOpened = 0;
	CharacterId Cook;
	Rarity Eggs = Rarity::Common;
};

struct FridgeOptions final : ICheatOptions
{
	void ListOptions(DebugOptions& options) override
	{
		options.Group("Light", 1);
		options.Shown("Watt", [] { return 2.5f; });
		options.Group("Fridge", 2);
		options.Shown("Degrees", [] { return 4; });
		options.Value("Lamp", IsLit);
		options.Action("Lamp", [this] { ++Lamps; });
		options.Shown("Lamp", [] { return 1; });
	}

	bool IsLit = false;
	int Lamps = 0;
};

struct TestersPanel : testing::Test
{
	TestersPanel()
	{
		Panel.AddOptionContainer(Kitchen);
		Panel.AddOptionContainer(Fridge);
	}

	std::string ErrorOfUse(std::string_view options)
	{
		return ErrorOf([&] { Panel.Use(options); });
	}

	// Declared before Panel, so the containers are destroyed after it and their callbacks outlive
	// it.
	KitchenOptions Kitchen;
	FridgeOptions Fridge;
	DebugOptionsPanel Panel;
};

} // namespace

TEST_F(TestersPanel, TakesOptionsByName)
{
	Panel.Use("Heat = 180; Is On = on; Oven/Open; Cook = Varu");
	EXPECT_EQ(Kitchen.Heat, 180);
	EXPECT_TRUE(Kitchen.IsOn);
	EXPECT_EQ(Kitchen.OvenOpened, 1);
	EXPECT_EQ(Kitchen.FridgeOpened, 0);
	EXPECT_EQ(Kitchen.Cook, CharacterId("Varu"));
	// Heat was listed with 0 as its lowest value, so -5 becomes 0.
	Panel.Use(" Heat=-5 ;");
	EXPECT_EQ(Kitchen.Heat, 0);
}

TEST_F(TestersPanel, SetsTheValueAndPressesTheButtonOfOneName)
{
	// A value, a button and a shown text share this name. "= on" picks the value, and the bare
	// name picks the button.
	Panel.Use("Lamp = on");
	EXPECT_TRUE(Fridge.IsLit);
	EXPECT_EQ(Fridge.Lamps, 0);
	Panel.Use("Fridge/Lamp");
	EXPECT_EQ(Fridge.Lamps, 1);
}

TEST_F(TestersPanel, TellsWhatCantBeDone)
{
	EXPECT_EQ(ErrorOfUse("Salt"), "Testers have no option \"Salt\".");
	EXPECT_EQ(ErrorOfUse("Open"), "\"Open\" may be any of these: Fridge/Open, Oven/Open.");
	EXPECT_EQ(ErrorOfUse("Heat"), "\"Heat\" needs a value: \"Heat = ...\".");
	EXPECT_EQ(ErrorOfUse("Oven/Open = 3"), "\"Open\" can't be set.");
	EXPECT_EQ(ErrorOfUse("Cook = Ruved"), "\"Cook\" can't be Ruved, but Korvex, Varu.");
	EXPECT_EQ(ErrorOfUse("Is On = 1"), "\"1\" is neither on nor off.");
	EXPECT_NE(ErrorOfUse("Heat = hot; Oven/Open"), "");
	EXPECT_EQ(Kitchen.OvenOpened, 0) << "what follows an error is left out";
}

TEST_F(TestersPanel, PrintsItselfWhateverFails)
{
	// Light has the number 1 and Fridge 2, while Oven, listed without one, comes last. The two
	// Fridge groups print as one, with Kitchen's options first.
	Panel.Use("Cook = Korvex");
	EXPECT_EQ(Panel.Print(), R"(Light
	Watt: 2.5
Fridge
	[Open]
	Cook = Korvex  (Korvex, Varu)
	Eggs = Common  (None, Common, Uncommon, Rare, Epic, Legendary)
	Degrees: 4
	Lamp = off
	[Lamp]
	Lamp: 1
Oven
	Heat = 0
	Is On = off
	[Open]
	Smell: Nobody can smell that.
)");
}
