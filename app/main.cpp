#include "app/PlayerSummary.h"
#include "app/composition/GameStart.h"
#include "app/remote/IGameConfigVersionProvider.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "engine/Engine.h"
#include "engine/phone/RemoteValuesStandIn.h"
#include "engine/preferences/Preferences.h"

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <optional>

namespace {

using namespace rooftop;

constexpr const char* Help = R"(Starts the game, goes on from the last time, and ends by itself.

  --save <folder>     where the player's game lies, by default ~/.local/share/rooftop
  --new               begin a new game; the old one is deleted
  --frames <number>   how long to run after the login, by default 60
  --remote <file>     changes to the configuration, as the studio would send them; they stay for 12 hours
  --option <names>    what testers may change: "Value = 500; Cash/Add". --options lists all there is
  --log               show the log too, which is written to log.txt beside the save
  --help              this text
)";

// Where the player's progress lies, as the desktop wants it.
std::string DefaultSaveFolder()
{
	if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data)
		return std::string(data) + "/rooftop";
	const char* home = std::getenv("HOME");
	return std::string(home ? home : ".") + "/.local/share/rooftop";
}

struct Options
{
	std::string Save = DefaultSaveFolder();
	std::optional<std::string> Remote; // the document itself
	std::vector<std::string> Testers;  // what they press and set after the login
	int Frames = 60;
	bool ListsTesters = false;
	bool IsNewGame = false;
	bool ShowsLog = false;
	bool IsHelp = false;

	std::string Log() const { return Save + "/log.txt"; }
};

int ReadNumber(const std::string& text)
{
	char* end = nullptr;
	long number = std::strtol(text.c_str(), &end, 10);
	if (text.empty() || *end || number < 0 || number > 1'000'000'000)
		throw ArgumentException("\"" + text + "\" is no number of frames.", "arguments");
	return static_cast<int>(number);
}

std::string ReadFile(const std::string& path)
{
	std::ifstream file(path, std::ios::binary);
	if (!file || std::filesystem::is_directory(path))
		throw ArgumentException("Can't read " + path + ".", "arguments");
	return {std::istreambuf_iterator<char>(file), {}};
}

Options ReadOptions(const std::vector<std::string>& arguments)
{
	Options options;
	for (std::size_t i = 0; i < arguments.size(); ++i)
	{
		const std::string& name = arguments[i];
		auto value = [&]() -> const std::string& {
			if (++i == arguments.size() || arguments[i].empty())
				throw ArgumentException(name + " needs a value, see --help.", "arguments");
			return arguments[i];
		};
		if (name == "--save")
			options.Save = value();
		else if (name == "--remote")
			options.Remote = ReadFile(value());
		else if (name == "--frames")
			options.Frames = ReadNumber(value());
		else if (name == "--option")
			options.Testers.push_back(value());
		else if (name == "--options")
			options.ListsTesters = true;
		else if (name == "--new")
			options.IsNewGame = true;
		else if (name == "--log")
			options.ShowsLog = true;
		else if (name == "--help")
			options.IsHelp = true;
		else
			throw ArgumentException("Unknown option " + name + ", see --help.", "arguments");
	}
	return options;
}

void DeleteGame(const std::string& folder)
{
	Context context;
	Preferences::Current().Open(folder);
	Preferences::Current().DeleteAll();
}

// What the studio sends in this run, if it is asked: it is once in 12 hours.
void OfferRemoteDocument(const std::optional<std::string>& document)
{
	RemoteValuesStandIn& studio = RemoteValuesStandIn::Current();
	studio.Offered = {{"config_transform_GameConfig", document.value_or("{}")}};
	if (document)
		studio.ForgetLastFetch();
}

void PrintSummary(Container& services, const Options& options)
{
	std::printf("The player is in. Starts of this game so far: %d\n%s", Preferences::Current().SessionCount(),
		PlayerSummary(services).c_str());
	auto& config = services.Resolve<IGameConfigVersionProvider>();
	if (config.IsRemoteVersion())
		std::printf("The studio changed the configuration to version \"%s\".\n", config.GetVersion().c_str());
	if (!Preferences::Current().IsKept())
		std::printf("Nothing is being saved, since %s can't be written.\n", options.Save.c_str());
}

void UseTestersPanel(IDebugOptionsPanel& panel, const Options& options)
{
	for (const std::string& option : options.Testers)
		panel.Use(option);
	if (options.ListsTesters)
		std::printf("%s", panel.Print().c_str());
}

void PrintErrorCount(const Options& options)
{
	if (const int count = Log::Current().ErrorCount())
		std::printf("%d %s: see %s\n", count, count == 1 ? "error" : "errors", options.Log().c_str());
}

void Run(const Options& options)
{
	if (options.IsNewGame)
		DeleteGame(options.Save);
	Engine engine({.Preferences = options.Save, .Log = options.Log(), .ShowsLog = options.ShowsLog});
	OfferRemoteDocument(options.Remote);
	StartGame(engine);
	if (!RunToLogin(engine))
		throw InvalidOperationException("The game didn't get to the login. Why stands in " + options.Log());
	PrintSummary(engine.Services(), options);
	UseTestersPanel(engine.Services().Resolve<IDebugOptionsPanel>(), options);
	engine.Frames(options.Frames);
	PrintErrorCount(options);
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
