#include "engine/preferences/Preferences.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/Toxin.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/app/GameRuns.h"

#include <sys/wait.h>

#include <csignal>

using namespace rooftop;

namespace {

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

using KilledGame = GameRuns;

} // namespace

TEST_F(KilledGame, GoesOnFromWhatWasSaved)
{
	Wallet last{100, 0};
	for (int round = 0; round < 24; ++round)
	{
		int told[2];
		ASSERT_EQ(pipe(told), 0);
		const pid_t player = fork();
		if (player == 0)
			PlayForEver(Folder, told[1]);
		close(told[1]);
		auto hear = [&] {
			Wallet saved;
			return read(told[0], &saved, sizeof saved) == sizeof saved ? last = saved, true : false;
		};
		for (int saves = round % 4; saves > 0; --saves) // in the middle of the start, or while it plays
			ASSERT_TRUE(hear());
		usleep(round * 7919 % 10000);
		kill(player, SIGKILL);
		waitpid(player, nullptr, 0);
		while (hear()) {}
		close(told[0]);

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
