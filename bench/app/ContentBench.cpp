/*
 * Times loading the content folder, then writing and reading the game configuration, with
 * nlohmann's tree as the peer.
 */
#include "base/Context.h"
#include "base/records/Json.h"
#include "bench/Bench.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentFolder.h"
#include "metagame/config/GameConfig.h"

#include <nlohmann/json.hpp>

using namespace rooftop;

BENCH(Content)
{
	Measure("load all of content/ and check it", [] {
		// Made inside the measured code, so that each run loads into a new context.
		Context context;
		Assets::Current().Load(FindContentFolder());
	});

	Context context;
	Assets::Current().LoadShared(FindContentFolder());
	auto config = Assets::Current().Get<GameConfig>("config");
	const std::string document = WriteDocument(*config);
	// Parsed beforehand, so that the peer's writing is only the dump of a finished tree.
	const auto tree = nlohmann::json::parse(document);
	std::string size = std::to_string(document.size() / 1000) + " KB";
	Compare("write the configuration, " + size, [&] { Keep(WriteDocument(*config)); }, [&] { Keep(tree.dump()); });
	Compare("read the configuration, " + size, [&] { Keep(ReadDocument<GameConfig>(document)); },
		[&] { Keep(nlohmann::json::parse(document)); });
}
