#include "app/PlayerSummary.h"
#include "app/composition/GameStart.h"
#include "app/player/PhoneClock.h"
#include "app/player/PhonePlayer.h"
#include "app/player/PlayReporter.h"
#include "app/remote/IGameConfigVersionProvider.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "base/Context.h"
#include "base/Errors.h"
#include "base/Guid.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/random/Random.h"
#include "base/records/Json.h"
#include "base/text/Format.h"
#include "engine/Engine.h"
#include "engine/assets/ContentCheck.h"
#include "engine/flow/Flows.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/RemoteValuesStandIn.h"
#include "engine/phone/TestLabStandIn.h"
#include "engine/preferences/FolderLock.h"
#include "engine/preferences/Preferences.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <optional>
#include <unistd.h>
#include <utility>

namespace {

using namespace rooftop;

constexpr int MissionsADay = 7;
constexpr std::string_view MissionsTodayKey = "MissionsToday"; // in the preferences

constexpr const char* Greeting = R"(Rooftop, an action game for phones, plays itself here. Without pictures, it
tells what happens, and after how many minutes and seconds of that day's play.
)";

constexpr const char* Help = R"(
It goes on from the last time, and plays the next missions.

  --save <folder>     where the player's game lies, by default
                      ~/.local/share/rooftop
  --new               begin a new game; the old one is deleted
  --missions <number> how many to play, by default 2; after each seventh the
                      next day begins
  --seed <number>     chance is another one; the same number repeats a run
  --remote <file>     changes to the configuration, as the studio would send
                      them; they stay for 12 hours
  --option <names>    what testers may change: "Cash/Value = 500; Cash/Add".
                      --options lists all there is
  --scenario <number> a new game plays what a laboratory of phones may ask for,
                      1 to 3, and prints its report; the player's stays as it is
  --log               show the log too, which is written to rooftop.log beside
                      the save
  --help, -h          this text
)";

// Where the player's progress lies, as the desktop wants it.
std::string DefaultSaveFolder()
{
	if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data)
		return std::string(data) + "/rooftop";
	const char* home = std::getenv("HOME");
	return std::string(home && *home ? home : ".") + "/.local/share/rooftop";
}

struct Options
{
	std::string Save = DefaultSaveFolder();
	std::optional<std::string> Remote; // the document itself
	std::optional<int> Missions;
	std::optional<int> Seed;
	std::optional<int> Scenario;
	std::vector<std::string> Testers; // what they press and set after the login
	bool ListsTesters = false;
	bool IsNewGame = false;
	bool ShowsLog = false;
	bool IsHelp = false;
	bool IsGuest = false; // another game is being played there: it keeps its log, and this one isn't saved
	int Day = 0;          // since the first of this run

	std::string Log() const { return Save + (IsGuest ? "/rooftop-unsaved.log" : "/rooftop.log"); }
	int MissionsToPlay() const { return Missions.value_or(ListsTesters ? 0 : 2); }
};

int ReadNumber(const std::string& text)
{
	char* end = nullptr;
	long number = std::strtol(text.c_str(), &end, 10);
	if (text.empty() || *end || number < 0 || number > 1'000'000'000)
		throw ArgumentException("\"" + text + "\" is no such number.", "arguments");
	return static_cast<int>(number);
}

std::string ReadFile(const std::string& path)
{
	std::error_code ignored;
	std::ifstream file;
	if (std::filesystem::is_regular_file(path, ignored)) // others may never end
		file.open(path, std::ios::binary);
	if (!file.is_open())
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
		else if (name == "--missions")
			options.Missions = ReadNumber(value());
		else if (name == "--seed")
			options.Seed = ReadNumber(value());
		else if (name == "--scenario")
			options.Scenario = ReadNumber(value());
		else if (name == "--option")
			options.Testers.push_back(value());
		else if (name == "--options")
			options.ListsTesters = true;
		else if (name == "--new")
			options.IsNewGame = true;
		else if (name == "--log")
			options.ShowsLog = true;
		else if (name == "--help" || name == "-h")
			options.IsHelp = true;
		else
			throw ArgumentException("Unknown option " + name + ", see --help.", "arguments");
	}
	return options;
}

// Without a folder for the saved game, hours of play would be lost.
void NeedFolder(const Options& options)
{
	std::error_code ignored;
	std::filesystem::create_directories(options.Save, ignored);
	if (access(options.Save.c_str(), W_OK | X_OK) != 0)
		throw ArgumentException(
			Format("The game can't be saved in {0}. Name another folder by --save.", options.Save), "arguments");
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
	studio.Offered = {{"config_transform_GameConfig", document.value_or("{}")}, {"config_ForceUpdateConfig", "{}"}};
	if (document)
		studio.ForgetLastFetch();
}

// Prints a line in pieces that fit every terminal.
void Tell(std::string line)
{
	constexpr std::size_t Width = 80;
	while (line.size() > Width)
	{
		const std::size_t end = line.rfind(' ', Width);
		const std::size_t indentation = line.find_first_not_of(' ');
		if (end == std::string::npos || end <= indentation)
			break;
		std::printf("%s\n", line.substr(0, end).c_str());
		line = "         " + line.substr(end + 1);
	}
	std::printf("%s\n", line.c_str());
}

// Whether the player's game outlives the run; if not, it says so.
bool IsSaved(const Options& options)
{
	Preferences& saved = Preferences::Current();
	saved.Flush();
	if (saved.IsKept())
		return true;
	if (options.IsGuest)
		std::printf("Nothing is being saved, since another game is being played in %s.\n", options.Save.c_str());
	else
		std::printf("Nothing is being saved, since %s can't be %s.\n", options.Save.c_str(), saved.IsLocked() ? "read now" : "written");
	return false;
}

void PrintSummary(Container& services, const Options& options)
{
	std::printf("%s", PlayerSummary(services).c_str());
	auto& config = services.Resolve<IGameConfigVersionProvider>();
	if (config.IsRemoteVersion())
		std::printf("The studio changed the configuration to version %s.\n", WriteDocument(config.GetVersion()).c_str());
	IsSaved(options);
	std::printf("\n");
}

// What the log complains of, but for the content, of which `PlayDay` has told. A message may have several lines.
std::string Complaints(const Options& options)
{
	constexpr int Most = 30; // lines
	std::string complaints;
	std::ifstream log(options.Log());
	int count = 0;
	bool isOne = false;
	for (std::string line; count < Most && std::getline(log, line);)
	{
		for (const char* kind : {"Error: ", "Assert: ", "Warning: ", "Exception: ", "Log: "})
			if (line.starts_with(kind))
				isOne = !line.starts_with("Log: ") && line.find(" (content) [") == line.npos;
		if (isOne && ++count)
			complaints += line + "\n";
	}
	return complaints + (count == Most ? "...\n" : "");
}

// Plays as fast as the machine can. Gives up if a mission takes too long. After the day's missions, some of which earlier runs
// may have played, he explores the town for some minutes, and then puts the phone away, whatever he is doing. Returns how many
// missions are left.
int PlayMissions(Engine& engine, PlayReporter& reporter, const Options& options, int missions)
{
	constexpr int Minute = 60 * 60, Patience = 10 * Minute; // in frames
	if (missions == 0)
		return 0;
	PhonePlayer player(engine.Services(), Guid::New().Hash());
	Flows hands;
	hands.Start(player.Play());
	PreferenceEntries& kept = Preferences::Current().Plain;
	const int before = kept.GetInt(MissionsTodayKey);
	int ended = 0;
	for (int frame = 0; ended < std::min(missions, MissionsADay - before) && !AppLife::Current().HasQuit(); ++frame)
	{
		engine.Frames(1);
		if (std::exchange(ended, reporter.EndedMissions()) != ended)
		{
			frame = 0;
			kept.SetInt(MissionsTodayKey, before + ended);
		}
		if (frame > Patience)
			throw InvalidOperationException(Complaints(options) + "The player gave up. " + reporter.Situation() + ".");
	}
	if (before + ended >= MissionsADay)
	{
		player.Explore();
		for (int left = Random::OfEngine().Next(Minute, 6 * Minute); left > 0; --left)
			engine.Frames(1);
		reporter.EndDay();
	}
	return AppLife::Current().HasQuit() ? 0 : std::max(missions - reporter.EndedMissions(), 0);
}

// Uses the testers' options in the middle of the first mission, where all of them work.
void UseTestersPanel(Engine& engine, const Options& options)
{
	constexpr int Minute = 60 * 60; // in frames
	const auto& missions = engine.Services().Resolve<ICurrentMissionLoopProvider>();
	const auto isPlaying = [&] {
		const Ref<IMissionLoop> mission = missions.CurrentMissionLoop();
		return mission && mission->State() == MissionState::InProgress;
	};
	auto& panel = engine.Services().Resolve<IDebugOptionsPanel>();
	for (int frame = 0; frame < Minute && !options.Testers.empty() && !isPlaying(); ++frame)
		engine.Frames(1);
	for (const std::string& option : options.Testers)
	{
		panel.Use(option);
		engine.Frames(1); // at whose end the game is saved
	}
	if (options.ListsTesters)
		std::printf("%s", panel.Print().c_str());
}

void ThrowIfAnythingFailed(const Options& options)
{
	if (const int count = Log::Current().ErrorCount())
		throw InvalidOperationException(
			Format("{0}{1} {2}: see {3}", Complaints(options), count, count == 1 ? "error" : "errors", options.Log()));
}

// Instead of a player, who never logs in.
void PlayScenario(Engine& engine, int number)
{
	constexpr int Patience = 10 * 60 * 60; // in frames
	TestLabStandIn& lab = TestLabStandIn::Current();
	lab.Scenario = number;
	StartGame(engine);
	for (int frame = 0; frame < Patience && lab.Asked.empty(); ++frame)
		engine.Frames(1);
	std::printf("%s", lab.Results.c_str());
	if (lab.Asked.empty())
		throw InvalidOperationException("The scenario doesn't end.");
}

// Whether the player takes up his phone on another day than last time. Then its missions are counted anew.
bool BeginsNextDay(const Options& options)
{
	PreferenceEntries& kept = Preferences::Current().Plain;
	const bool isNextDay = options.Day > 0 || kept.GetInt(MissionsTodayKey) >= MissionsADay;
	if (isNextDay)
		kept.SetInt(MissionsTodayKey, 0);
	return isNextDay;
}

int PlayDay(Engine& engine, const Options& options, int missions)
{
	if (options.Day == 0)
		for (const std::string& finding : ContentCheck::Findings())
			std::printf("Warning: %s\n", finding.c_str());
	StartPhoneClock(BeginsNextDay(options));
	OfferRemoteDocument(options.Remote);
	if (options.Seed)
		Guid::Repeat(*options.Seed + options.Day);
	AdsMediationStandIn::Current().Interstitials().Fails = options.Day % 5 == 4; // some evenings nobody has ads to show
	if (options.Scenario)
	{
		PlayScenario(engine, *options.Scenario);
		ThrowIfAnythingFailed(options);
		return 0;
	}
	StartGame(engine);
	PlayReporter reporter(engine.Services(), Tell);
	if (!RunToLogin(engine))
		throw InvalidOperationException(Complaints(options) + "The game didn't get to the login.");
	if (options.Remote)
		ThrowIfAnythingFailed(options); // before hours are played without what he wanted to try
	PrintSummary(engine.Services(), options);
	if (options.Day == 0)
		UseTestersPanel(engine, options);
	const int left = PlayMissions(engine, reporter, options, missions);
	Preferences::Current().Flush(); // what fails there counts, too
	ThrowIfAnythingFailed(options);
	if (left > 0)
		return left;
	std::printf("\nThat was all for now.\n%s\n", PlayerSummary(engine.Services()).c_str());
	if (IsSaved(options))
		Tell(Format("{0} goes on from here; --new begins again, --help tells more.",
			options.Save == DefaultSaveFolder() ? "./play" : "./play --save " + options.Save));
	return 0;
}

// Returns how many missions are left.
int PlayDay(const Options& options, int missions)
{
	const std::string save = options.Scenario ? "" : options.Save; // the laboratory's phones are new
	Engine engine({.Preferences = save, .Log = options.Log(), .ShowsLog = options.ShowsLog});
	try
	{
		return PlayDay(engine, options, missions);
	}
	catch (...)
	{
		RemoteValuesStandIn::Current().ForgetLastFetch(); // or what the studio sent would break the next run, too
		throw;
	}
}

void Run(Options options)
{
	std::printf("%s\n", Greeting);
	NeedFolder(options);
	const FolderLock lock(options.Save, FolderLock::Span::Run); // nobody else begins between two days
	options.IsGuest = lock.IsTaken();
	if (options.IsGuest && options.IsNewGame)
		throw InvalidOperationException(Format("Another game is being played in {0}, so it can't be deleted.", options.Save));
	if (options.IsNewGame)
		DeleteGame(options.Save);
	for (int left = options.MissionsToPlay(); (left = PlayDay(options, left)) > 0;)
		std::printf("\nDay %d\n", ++options.Day + 1);
}

} // namespace

int main(int count, char** arguments)
{
	std::setvbuf(stdout, nullptr, _IOLBF, 0); // line by line, also if another program reads it
	try
	{
		Options options = ReadOptions({arguments + 1, arguments + count});
		if (options.IsHelp)
			std::printf("%s%s", Greeting, Help);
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
