#include "app/PlayerSummary.h"
#include "app/composition/GameStart.h"
#include "base/Errors.h"
#include "engine/Engine.h"
#include "engine/phone/RemoteValuesStandIn.h"
#include "engine/preferences/Preferences.h"
#include "game/signals/GameFlowSignals.h"

#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <iterator>

namespace {

using namespace rooftop;

constexpr const char* Help = R"(Starts the game, goes on from the last time, and ends by itself.

  --save <folder>     where the player's game lies, by default ~/.local/share/rooftop
  --new               begin a new game; the old one is deleted
  --frames <number>   how long to run after the login, by default 60
  --remote <file>     changes to the configuration, as the studio would send them; they stay for 12 hours
  --help              this text
)";

// Where the player's progress lies, as the desktop wants it.
std::string DefaultSaveFolder()
{
	if (const char* data = std::getenv("XDG_DATA_HOME"))
		return std::string(data) + "/rooftop";
	const char* home = std::getenv("HOME");
	return std::string(home ? home : ".") + "/.local/share/rooftop";
}

struct Options
{
	std::string Save = DefaultSaveFolder();
	std::string Remote;
	int Frames = 60;
	bool IsNewGame = false;
	bool IsHelp = false;
};

int ReadNumber(const std::string& text)
{
	char* end = nullptr;
	long number = std::strtol(text.c_str(), &end, 10);
	if (text.empty() || *end || number < 0 || number > 1'000'000'000)
		throw ArgumentException("\"" + text + "\" is no number of frames.", "arguments");
	return static_cast<int>(number);
}

Options ReadOptions(const std::vector<std::string>& arguments)
{
	Options options;
	for (std::size_t i = 0; i < arguments.size(); ++i)
	{
		const std::string& name = arguments[i];
		auto value = [&]() -> const std::string& {
			if (++i == arguments.size())
				throw ArgumentException(name + " needs a value, see --help.", "arguments");
			return arguments[i];
		};
		if (name == "--save")
			options.Save = value();
		else if (name == "--remote")
			options.Remote = value();
		else if (name == "--frames")
			options.Frames = ReadNumber(value());
		else if (name == "--new")
			options.IsNewGame = true;
		else if (name == "--help")
			options.IsHelp = true;
		else
			throw ArgumentException("Unknown option " + name + ", see --help.", "arguments");
	}
	return options;
}

std::string ReadFile(const std::string& path)
{
	std::ifstream file(path, std::ios::binary);
	if (!file)
		throw ArgumentException("Can't read " + path + ".", "arguments");
	return {std::istreambuf_iterator<char>(file), {}};
}

void RunToLogin(Engine& engine)
{
	constexpr int Longest = 60 * 60; // frames
	bool isLoggedIn = false;
	Subscription login = engine.Services().Signals().Subscribe<LoginCompleteSignal>([&] { isLoggedIn = true; });
	for (int frame = 0; frame < Longest && !isLoggedIn; ++frame)
		engine.Frames(1);
	if (!isLoggedIn)
		throw InvalidOperationException("The game didn't get to the login; the log tells why.");
}

void Run(const Options& options)
{
	Engine engine({.Preferences = options.Save});
	if (options.IsNewGame)
		Preferences::Current().DeleteAll();
	if (!options.Remote.empty())
	{
		RemoteValuesStandIn::Current().Offered = {{"config_transform_GameConfig", ReadFile(options.Remote)}};
		RemoteValuesStandIn::Current().ForgetLastFetch();
	}

	StartGame(engine);
	RunToLogin(engine);
	std::printf("\nThe player is in, for the %d. time.\n%s", Preferences::Current().SessionCount(),
		PlayerSummary(engine.Services()).c_str());
	engine.Frames(options.Frames);
}

} // namespace

int main(int count, char** arguments)
{
	try
	{
		Options options = ReadOptions({arguments + 1, arguments + count});
		if (options.IsHelp)
			std::printf("%s", Help);
		else
			Run(options);
		return 0;
	}
	catch (const std::exception& error)
	{
		std::fprintf(stderr, "%s\n", error.what());
		return 1;
	}
}
