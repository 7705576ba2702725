/*
 * Checks a SignalBus, which carries signals by their type from Fire to the handlers subscribed for
 * that type. The type has to be declared on the bus or on a parent first, or both Fire and
 * Subscribe throw. A child hands types that it does not declare to its parent. An unheard signal
 * logs a warning unless it was declared optional, and Tell, unlike Fire, goes on after a handler's
 * error.
 */
#include "base/events/SignalBus.h"

#include "base/Context.h"
#include "base/Log.h"
#include "tests/ErrorOf.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct UnitDeathSignal
{
	std::string Unit;
};

struct LoginCompleteSignal {};
struct HeroSenseActivatedSignal {};

} // namespace

TEST(SignalBus, CarriesASignalToItsSubscribers)
{
	SignalBus bus;
	bus.DeclareOptional<UnitDeathSignal>();
	std::vector<std::string> heard;
	auto first = bus.Subscribe<UnitDeathSignal>(
		[&](const UnitDeathSignal& signal) { heard.push_back(signal.Unit); });
	auto second = bus.Subscribe<UnitDeathSignal>([&] { heard.push_back("without the signal"); });

	bus.Fire(UnitDeathSignal{"Varu"});
	EXPECT_THAT(heard, ElementsAre("Varu", "without the signal"));

	first.End();
	second.End();
	bus.Fire(UnitDeathSignal{"Nix"});
	EXPECT_EQ(heard.size(), 2u);
}

TEST(SignalBus, WarnsWhenNobodyListensUnlessThatIsFine)
{
	Context context;
	auto& lines = Log::Current().KeepLines();
	SignalBus bus;
	bus.Declare<HeroSenseActivatedSignal>();
	bus.DeclareOptional<LoginCompleteSignal>();

	bus.Fire(LoginCompleteSignal());
	EXPECT_TRUE(lines.empty());
	bus.Fire(HeroSenseActivatedSignal());
	ASSERT_EQ(lines.size(), 1u);
	EXPECT_EQ(lines[0].Type, LogType::Warning);
	EXPECT_EQ(lines[0].Message, "The signal HeroSenseActivatedSignal was fired, but nobody listens.");

	auto listening = bus.Subscribe<HeroSenseActivatedSignal>([] {});
	bus.Fire(HeroSenseActivatedSignal());
	// Still the one line from before: with a listener there is nothing to warn about.
	EXPECT_EQ(lines.size(), 1u);
}

TEST(SignalBus, AChildPassesOnWhatItDoesNotDeclare)
{
	SignalBus game;
	game.DeclareOptional<UnitDeathSignal>();
	game.DeclareOptional<LoginCompleteSignal>();
	SignalBus unit(&game);
	unit.DeclareOptional<UnitDeathSignal>();

	std::vector<std::string> heard;
	auto ofGame = game.Subscribe<UnitDeathSignal>([&] { heard.push_back("game: death"); });
	auto ofUnit = unit.Subscribe<UnitDeathSignal>([&] { heard.push_back("unit: death"); });
	auto login = unit.Subscribe<LoginCompleteSignal>([&] { heard.push_back("login"); });

	unit.Fire(UnitDeathSignal());
	game.Fire(LoginCompleteSignal());
	unit.Fire(LoginCompleteSignal());
	// The unit declares UnitDeathSignal itself, so game's listener hears nothing of it.
	// LoginCompleteSignal is declared on game alone, so the unit's subscription lands there and
	// hears both fires.
	EXPECT_THAT(heard, ElementsAre("unit: death", "login", "login"));
}

TEST(SignalBus, NamesTheTypeThatIsNotDeclaredOrDeclaredTwice)
{
	SignalBus game;
	SignalBus unit(&game);
	const std::string message =
		"The signal UnitDeathSignal is declared neither on this bus nor on its parents.";
	EXPECT_EQ(ErrorOf([&] { unit.Fire(UnitDeathSignal()); }), message);
	EXPECT_EQ(ErrorOf([&] { auto never = unit.Subscribe<UnitDeathSignal>([] {}); }), message);

	// The limit holds for one bus only: a parent and its child may both declare a type, as the
	// test above does.
	game.Declare<UnitDeathSignal>();
	EXPECT_EQ(ErrorOf([&] { game.DeclareOptional<UnitDeathSignal>(); }),
		"The signal UnitDeathSignal is declared twice on one bus.");
}

// A broken health bar must not keep a thug alive.
TEST(SignalBus, WhatIsToldReachesEverybodyAndErrorsAreLogged)
{
	Context context;
	auto& lines = Log::Current().KeepLines();
	SignalBus bus;
	bus.Declare<UnitDeathSignal>();
	Event<int> onHit;
	int heard = 0;
	auto broken = bus.Subscribe<UnitDeathSignal>([] { throw std::runtime_error("No health bar"); });
	auto behind = bus.Subscribe<UnitDeathSignal>([&] { ++heard; });
	// Throws something that is no std::exception, which Tell must catch and log too.
	auto brokenToo = onHit.Subscribe([](int) { throw 5; });
	auto behindToo = onHit.Subscribe([&](int damage) { heard += damage; });

	bus.Tell(UnitDeathSignal{"Varu"});
	onHit.Tell(10);
	// 1 from the signal and 10 from the hit: the handlers behind both throwing ones were reached.
	EXPECT_EQ(heard, 11);
	ASSERT_EQ(lines.size(), 2u);
	EXPECT_EQ(lines[0].Type, LogType::Exception);
	EXPECT_EQ(lines[0].Message, "No health bar");
	EXPECT_EQ(lines[0].About, "UnitDeathSignal");
	// The logged place lies in this test, not inside the event's own code.
	EXPECT_TRUE(std::string_view(lines[1].Where.file_name()).ends_with("SignalBusTest.cpp"));
}

TEST(SignalBus, MayDieWhileItFires)
{
	auto bus = std::make_unique<SignalBus>();
	bus->Declare<UnitDeathSignal>();
	auto ending = bus->Subscribe<UnitDeathSignal>([&] { bus.reset(); });
	// Fails the test if it is reached: once the first handler has destroyed the bus, this one must
	// be skipped.
	auto behind = bus->Subscribe<UnitDeathSignal>([] { FAIL(); });
	bus->Fire(UnitDeathSignal{"Varu"});
	EXPECT_EQ(bus, nullptr);
}
