#include "base/records/Json.h"
#include "bench/Bench.h"
#include "tests/metagame/state/LongPlayedGame.h"

#include <nlohmann/json.hpp>

using namespace rooftop;

// The peer handles the same text as a tree of its own, which knows nothing of records.
BENCH(State)
{
	LongPlayedGame game;
	const GameState& state = game;
	const std::string document = WriteDocument(state);
	const auto tree = nlohmann::json::parse(document);
	std::string size = std::to_string(document.size() / 1000) + " KB";

	Compare("write a long-played game of " + size,
		[&] { Keep(WriteDocument(state)); },
		[&] { Keep(tree.dump()); });
	Compare("read a long-played game of " + size,
		[&] { Keep(ReadDocument<GameState>(document)); },
		[&] { Keep(nlohmann::json::parse(document)); });
	Measure("make a new game", [&] { Keep(GameState()); });
}
