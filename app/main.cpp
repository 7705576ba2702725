#include "base/records/Copy.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/preferences/Preferences.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/heroes/CharacterConfiguration.h"

#include <chrono>
#include <cstdio>
#include <cstdlib>

namespace {

using namespace rooftop;

// The configuration as it is authored.
class LocalConfig final : public IGameConfigProvider
{
public:
	explicit LocalConfig(const GameConfig& authored) : _config(CopyOf(authored)) { _config->BuildIndexes(); }

	GameConfig& Get() override { return *_config; }

private:
	Owned<GameConfig> _config;
};

// Where the player's progress lies, as the desktop wants it.
std::string SaveFolder()
{
	if (const char* data = std::getenv("XDG_DATA_HOME"))
		return std::string(data) + "/rooftop";
	const char* home = std::getenv("HOME");
	return std::string(home ? home : ".") + "/.local/share/rooftop";
}

void Run()
{
	auto start = std::chrono::steady_clock::now();
	Engine engine({.Preferences = SaveFolder()});
	LocalConfig config(*Assets::Current().Get<GameConfig>("config"));
	engine.Services().BindInstance<IGameConfigProvider>(config);
	engine.Services().Bind<CharacterConfiguration>().As<ICharacterConfiguration>().Single();
	engine.Start();
	std::chrono::duration<double, std::milli> started = std::chrono::steady_clock::now() - start;

	std::printf("Rooftop started in %.0f ms, for the %d. time.\n", started.count(), Preferences::Current().SessionCount());
	std::printf("The heroes of this city:");
	for (CharacterId hero : engine.Services().Resolve<ICharacterConfiguration>().GetAllCharacters())
		std::printf(" %s", std::string(hero.View()).c_str());
	std::printf("\n");
	engine.Frames(60);
}

} // namespace

int main()
{
	try
	{
		Run();
		return 0;
	}
	catch (const std::exception& error)
	{
		std::fprintf(stderr, "%s\n", error.what());
		return 1;
	}
}
