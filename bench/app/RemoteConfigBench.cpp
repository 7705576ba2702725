/*
 * Times changes to the game configuration that come from a remote service. RemoteData takes the
 * place of that service and hands out one fixed JSON text, which GameConfigModifier applies to the
 * loaded configuration. One text gives only a version, the other a single price deep in the tree.
 */
#include "app/remote/GameConfigModifier.h"
#include "base/Context.h"
#include "base/Log.h"
#include "base/records/Json.h"
#include "bench/Bench.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentFolder.h"
#include "metagame/config/GameConfig.h"
#include "studio/online/IRemoteDataService.h"

using namespace rooftop;

namespace {

struct RemoteData : IRemoteDataService
{
	explicit RemoteData(std::string document) : Document(std::move(document)) {}

	bool IsInitialized() const override { return true; }
	bool IsLoadingFinished() const override { return true; }
	// The same document for any key. The pointer leads into this object, so it has to live as long
	// as somebody reads the text.
	const std::string* GetData(std::string_view) const override { return &Document; }
	Flow<DataLoadResult> LoadData(Duration) override { co_return DataLoadResult(); }

	std::string Document;
};

} // namespace

BENCH(RemoteConfig)
{
	Context context;
	Log::Current().SetFilterType(LogType::Error); // without the steps of the start
	Assets::Current().LoadShared(FindContentFolder());
	auto config = Assets::Current().Get<GameConfig>("config");

	RemoteData version(R"({ "Version": "control" })");
	// Names only the path to one amount, the price of Korvex's level 1.
	RemoteData price(R"({ "CharacterSet": { "Id=Korvex": { "Levels": { "Level=1": { "LevelUpPrice": {
		"Resources": { "$type=Cash": { "Amount": 150 } } } } } } } })");
	GameConfigModifier renamed(version), changed(price);
	Measure("take another version of the configuration from afar", [&] { Keep(renamed.Modify(*config)); });
	Compare("change a price in the configuration from afar (peer: write and read it)",
		[&] { Keep(changed.Modify(*config)); },
		[&] { Keep(ReadDocument<GameConfig>(WriteDocument(*config))); });
}
