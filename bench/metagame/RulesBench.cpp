/*
 * Measures what one kill and one refresh cost in a game with a long past, which is written out as
 * a document and continued from it, as a saved game would be.
 */
#include "base/records/Json.h"
#include "bench/Bench.h"
#include "metagame/rules/game/GameRefresh.h"
#include "tests/metagame/rules/TestMetagame.h"
#include "tests/metagame/state/LongPlayedGame.h"

using namespace rooftop;

namespace {

struct PlayedForYears : TestMetagame
{
	PlayedForYears() { ContinueGame(WriteDocument<GameState>(LongPlayedGame())); }
};

} // namespace

BENCH(Rules)
{
	PlayedForYears game;
	const KillEnemyMetric kill{DistrictId::Business};
	Measure("one kill in a long-played game, through all that counts it", [&] {
		game.Metrics.WriteMetric(kill);
		game.Told();
	});
	Measure("refresh the tracks of a long-played game at a start", [&] {
		game.Get<GameRefresh>().Run();
		game.Told();
	});
}
