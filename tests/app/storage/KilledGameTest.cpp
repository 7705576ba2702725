#include "app/payments/Checkout.h"
#include "base/events/Property.h"
#include "base/records/Json.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/StoreStandIn.h"
#include "engine/preferences/Preferences.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/Toxin.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/app/GameRuns.h"
#include "tests/app/SavedRows.h"

#include <sys/wait.h>

#include <algorithm>
#include <csignal>
#include <ranges>

using namespace rooftop;

namespace {

using IsDelivered = Map<std::string, bool>;

IsDelivered Sales()
{
	IsDelivered sales = Empty;
	if (const std::string notes = Preferences::Current().Plain.GetText("StoreSold"); !notes.empty())
		ReadDocument(notes, *DescriptionOf<IsDelivered>(), &sales);
	return sales;
}

struct Wallet
{
	int Cash;
	int Toxin;
};

// Tells that it plays; then it earns both in every frame and tells what is on the disk, as a phone that puts the game
// aside would make sure.
[[noreturn]] void PlayForEver(const std::filesystem::path& folder, int told)
{
	GameRun run(folder);
	if (!run.Login())
		_exit(1);
	auto inventory = run.Get<IInventoryService>();
	while (true)
	{
		Preferences::Current().Flush();
		const Wallet saved{inventory->GetCash().Amount.Value(), inventory->GetToxin().Amount.Value()};
		if (write(told, &saved, sizeof saved) != sizeof saved)
			_exit(1);
		for (int frame = 0; frame < 3; ++frame)
		{
			inventory->AddCash(Cash(1));
			inventory->AddToxin(Toxin(1));
			run.Engine.Frames(1);
		}
	}
}

// Buys whenever he can, in a store that takes some frames. Whenever the store has heard of a delivery, he tells of how many.
[[noreturn]] void BuyForEver(const std::filesystem::path& folder, int told)
{
	GameRun run(folder);
	if (!run.Login())
		_exit(1);
	StoreStandIn::Current().Delay = 0.05;
	Property<bool> isProcessing;
	const auto countHeard = [] { return static_cast<int>(std::ranges::count(Sales() | std::views::values, true)); };
	for (int heard = countHeard();;)
	{
		run.Get<Checkout>()->Buy(OfferId("CashSmall"), isProcessing, [] {});
		run.Engine.Frames(1);
		if (std::exchange(heard, countHeard()) != heard && write(told, &heard, sizeof heard) != sizeof heard)
			_exit(1);
	}
}

// Earns once just before an ad covers the game, and once below it, where no frame runs.
[[noreturn]] void WatchAnAdForEver(const std::filesystem::path& folder, int told)
{
	GameRun run(folder);
	if (!run.Login())
		_exit(1);
	auto inventory = run.Get<IInventoryService>();
	inventory->AddCash(Cash(1));
	AppLife::Current().SetCovered(true);
	const Wallet before{inventory->GetCash().Amount.Value(), 0};
	if (write(told, &before, sizeof before) != sizeof before)
		_exit(1);
	inventory->AddCash(Cash(10));
	const Wallet paid{inventory->GetCash().Amount.Value(), 0};
	if (write(told, &paid, sizeof paid) != sizeof paid)
		_exit(1);
	while (true)
		pause();
}

struct KilledGame : GameRuns
{
	// Lets somebody play in a process of its own, and kills it: in the first rounds in the middle of the start, or after it
	// has told something. Answers what it told last.
	template<class Told>
	Told PlayUntilKilled(void (*play)(const std::filesystem::path&, int), int round, Told last)
	{
		int told[2];
		EXPECT_EQ(pipe(told), 0);
		const pid_t player = fork();
		if (player == 0)
			play(Folder, told[1]);
		close(told[1]);
		auto hear = [&] {
			Told saved;
			return read(told[0], &saved, sizeof saved) == sizeof saved ? last = saved, true : false;
		};
		for (int times = round % 4; times > 0; --times)
			EXPECT_TRUE(hear());
		usleep(round * 7919 % 10000);
		kill(player, SIGKILL);
		waitpid(player, nullptr, 0);
		while (hear()) {}
		close(told[0]);
		return last;
	}
};

} // namespace

TEST_F(KilledGame, GoesOnFromWhatWasSaved)
{
	Wallet last{100, 0};
	for (int round = 0; round < 24; ++round)
	{
		last = PlayUntilKilled(PlayForEver, round, last);
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		ASSERT_EQ(run.LoggedAs(LogType::Error), std::vector<std::string>());
		auto inventory = run.Get<IInventoryService>();
		const Wallet found{inventory->GetCash().Amount.Value(), inventory->GetToxin().Amount.Value()};
		ASSERT_EQ(found.Cash, found.Toxin + 100) << "half a save";
		ASSERT_GE(found.Cash, last.Cash);
		last = found;
	}
	EXPECT_GE(last.Cash, 100 + 6 * 3 + 6 * 6);
}

TEST_F(KilledGame, KeepsWhatWasEarnedBelowAnAd)
{
	for (const int times : {1, 2})
	{
		const Wallet last = PlayUntilKilled(WatchAnAdForEver, times, Wallet{0, 0});
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		EXPECT_GE(run.Get<IInventoryService>()->GetCash().Amount.Value(), last.Cash);
	}
}

TEST_F(KilledGame, GivesOnceWhatWasPaid)
{
	int heard = 0;
	for (int round = 0; round < 12; ++round)
	{
		heard = PlayUntilKilled(BuyForEver, round, heard);
		const bool isDamaged = round % 3 == 1 && heard > 0;
		if (isDamaged)
			SavedRows(Folder).Damage("GameState%"); // the copy is played

		GameRun run(Folder);
		IsDelivered sales = Sales();
		int number = 0;
		for (auto& [payment, isDelivered] : sales) // a real store is elsewhere: it knows what it has heard, and no more
			isDelivered = number++ < heard;
		Preferences::Current().Plain.SetText("StoreSold", WriteDocument(sales));
		const bool isOnline = round % 2 == 0;
		StoreStandIn::Current().Fails = !isOnline;
		ASSERT_TRUE(run.Login());
		run.Engine.Frames(3);
		const int cash = run.Get<IInventoryService>()->GetCash().Amount.Value();
		EXPECT_GE(cash, 100 + 2000 * heard) << "round " << round;
		if (!isOnline)
			continue;
		heard = sales.Count();
		EXPECT_EQ(cash, 100 + 2000 * heard) << "round " << round;
	}
	EXPECT_GE(heard, 3 * (1 + 2 + 3));
}
