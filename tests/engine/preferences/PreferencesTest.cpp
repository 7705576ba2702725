#include "engine/preferences/Preferences.h"

#include "base/Context.h"
#include "base/Log.h"
#include "engine/frame/FrameLoop.h"

#include <csignal>
#include <filesystem>
#include <fstream>
#include <sqlite3.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace rooftop;
namespace fs = std::filesystem;

namespace {

// One run of the game over the files of a folder.
struct GameRun : Context
{
	explicit GameRun(const fs::path& folder)
	{
		Lines = &Log::Current().KeepLines();
		Store = &Preferences::Current();
		Store->Open(folder);
	}

	std::string Report() const
	{
		std::string report;
		for (const LogLine& line : *Lines)
			report += line.Message + "\n";
		return report;
	}

	std::vector<LogLine>* Lines;
	Preferences* Store;
};

class PreferencesTest : public testing::Test
{
protected:
	PreferencesTest() : Folder(fs::temp_directory_path() / ("rooftop-preferences-" + std::to_string(getpid())))
	{
		fs::remove_all(Folder);
	}
	~PreferencesTest() override { fs::remove_all(Folder); }

	// Changes the file behind the game's back.
	void Sql(const char* sql)
	{
		sqlite3* database = nullptr;
		ASSERT_EQ(sqlite3_open((Folder / "preferences.db").c_str(), &database), SQLITE_OK);
		EXPECT_EQ(sqlite3_exec(database, sql, nullptr, nullptr, nullptr), SQLITE_OK) << sqlite3_errmsg(database);
		sqlite3_close(database);
	}

	fs::path Folder;
};

std::string ReadFile(const fs::path& path)
{
	std::ifstream file(path, std::ios::binary);
	return {std::istreambuf_iterator<char>(file), {}};
}

void WriteFile(const fs::path& path, std::string_view bytes) { std::ofstream(path, std::ios::binary) << bytes; }

} // namespace

TEST_F(PreferencesTest, KeepEveryTypeUntilTheNextRun)
{
	const DateTime date = DateTime::FromTicks(638000000001234567, DateTimeKind::Universal);
	{
		GameRun first(Folder);
		EXPECT_TRUE(first.Store->IsFirstRun());
		EXPECT_FALSE(first.Store->Encrypted.Has("Vibro"));
		EXPECT_TRUE(first.Store->Encrypted.GetBool("Vibro", true));
		EXPECT_EQ(first.Store->Encrypted.GetDateTime("firstVisit"), DateTime());
		for (PreferenceEntries* entries : {&first.Store->Plain, &first.Store->Encrypted})
		{
			entries->SetInt("int", -7);
			entries->SetFloat("float", 0.1f);
			entries->SetText("text", std::string("a\0b", 3));
			entries->SetText("none", "");
			entries->SetBool("bool", true);
			entries->SetDateTime("date", date);
			entries->SetInt("deleted", 1);
		}
		first.Store->Plain.SetInt("int", 5);
		first.Store->Flush();
		first.Store->Encrypted.Delete("deleted");
	}
	GameRun second(Folder);
	EXPECT_EQ(second.Store->SessionCount(), 2);
	EXPECT_EQ(second.Store->Plain.GetInt("int"), 5);
	EXPECT_TRUE(second.Store->Plain.GetBool("int")); // any number but 0
	const PreferenceEntries& entries = second.Store->Encrypted;
	EXPECT_EQ(entries.GetInt("int"), -7);
	EXPECT_EQ(entries.GetFloat("float"), 0.1f);
	EXPECT_EQ(entries.GetText("text"), std::string("a\0b", 3));
	EXPECT_TRUE(entries.Has("none"));
	EXPECT_EQ(entries.GetText("none", "default"), "");
	EXPECT_TRUE(entries.GetBool("bool"));
	EXPECT_EQ(entries.GetDateTime("date"), date);
	EXPECT_EQ(entries.GetDateTime("date").Kind(), DateTimeKind::Universal);
	EXPECT_FALSE(entries.Has("deleted"));
	EXPECT_TRUE(second.Store->Plain.Has("deleted"));
	EXPECT_EQ(second.Report(), "");

	EXPECT_EQ(entries.GetInt("text", 3), 3);
	EXPECT_THAT(second.Report(), testing::HasSubstr("another type"));
}

TEST_F(PreferencesTest, AreWrittenAtTheEndOfTheFrame)
{
	GameRun run(Folder);
	FrameLoop::Current().Add(FramePhase::AfterLateUpdate, [&] { run.Store->Plain.SetInt("saved", 1); });
	FrameLoop::Current().RunFrame(0.1f);
	for (int tries = 0; tries < 1000 && !GameRun(Folder).Store->Plain.Has("saved"); ++tries)
		usleep(1000); // the write needs no further frame, but a moment
	EXPECT_TRUE(GameRun(Folder).Store->Plain.Has("saved"));
}

TEST_F(PreferencesTest, DeletingAllMakesTheNextRunAFirstOne)
{
	{
		GameRun run(Folder);
		run.Store->Encrypted.SetText("DeviceId", "a");
		run.Store->Flush();
		run.Store->DeleteAll();
		EXPECT_FALSE(run.Store->Encrypted.Has("DeviceId"));
		run.Store->Plain.SetInt("late", 1);
	}
	GameRun next(Folder);
	EXPECT_TRUE(next.Store->IsFirstRun());
	EXPECT_FALSE(next.Store->Encrypted.Has("DeviceId"));
	EXPECT_TRUE(next.Store->Plain.Has("late"));
}

TEST_F(PreferencesTest, EncryptedOnesAreSealedToTheirKeyAndDevice)
{
	{
		GameRun run(Folder);
		run.Store->Encrypted.SetText("Cash", "much of a secret");
		run.Store->Encrypted.SetText("Level", "little");
		run.Store->Encrypted.SetInt("Number", 1);
		run.Store->Plain.SetText("Plain", "legible");
	}
	std::string file = ReadFile(Folder / "preferences.db");
	EXPECT_THAT(file, testing::HasSubstr("legible"));
	EXPECT_THAT(file, testing::Not(testing::HasSubstr("secret")));
	struct stat key;
	ASSERT_EQ(stat((Folder / "preferences.key").c_str(), &key), 0);
	EXPECT_EQ(key.st_mode & 0777, 0600u);

	Sql("UPDATE Entries SET Value = (SELECT Value FROM Entries WHERE Key = 'Cash') WHERE Key = 'Level';"
		"UPDATE Entries SET Type = 1 WHERE Key = 'Number'");
	{
		GameRun run(Folder);
		EXPECT_EQ(run.Store->Encrypted.GetText("Cash"), "much of a secret");
		EXPECT_EQ(run.Store->Encrypted.GetText("Level", "default"), "default");
		EXPECT_FALSE(run.Store->Encrypted.Has("Number"));
		ASSERT_EQ(run.Lines->size(), 2u) << run.Report();
		EXPECT_THAT(run.Report(), testing::Not(testing::HasSubstr("secret")));
		run.Store->Encrypted.SetText("Level", "new");
		run.Store->Encrypted.Delete("Number");
	}
	GameRun mended(Folder);
	EXPECT_EQ(mended.Store->Encrypted.GetText("Level"), "new");
	EXPECT_EQ(mended.Report(), "");
}

TEST_F(PreferencesTest, ALostOrDamagedKeyCostsOnlyWhatWasEncrypted)
{
	for (const char* damage : std::initializer_list<const char*>{"", "too short", nullptr})
	{
		{
			GameRun run(Folder);
			run.Store->Encrypted.SetInt("secret", 1);
			run.Store->Plain.SetInt("plain", 1);
		}
		fs::remove(Folder / "preferences.key");
		if (damage)
			WriteFile(Folder / "preferences.key", damage);
		GameRun run(Folder);
		EXPECT_FALSE(run.Store->Encrypted.Has("secret"));
		EXPECT_TRUE(run.Store->Plain.Has("plain"));
		EXPECT_EQ(run.Lines->size(), damage ? 2u : 1u) << run.Report();
	}
	EXPECT_EQ(ReadFile(Folder / "preferences.key.damaged-2"), "too short");
}

TEST_F(PreferencesTest, ADamagedFileIsKeptAndTheGameStarts)
{
	{
		GameRun run(Folder);
		run.Store->Plain.SetInt("Music", 1);
		run.Store->Encrypted.SetText("GameState", std::string(300000, 'x'));
	}
	const std::string whole = ReadFile(Folder / "preferences.db");
	std::string garbage(whole.size(), '\0');
	for (std::size_t i = 0; i < garbage.size(); ++i)
		garbage[i] = static_cast<char>(i * 7919 >> 4);
	std::string freePages = whole;
	freePages[39] = 50; // claims free pages that don't exist
	struct Case { std::string Bytes; bool IsMusicRescued; };
	const Case cases[] = {
		{"no database", false},
		{garbage, false},
		{whole.substr(0, 1000), false},
		{whole.substr(0, whole.size() / 2), false},
		{whole.substr(0, 20000) + garbage.substr(20000), false},
		{freePages, true},
	};
	int number = 0;
	for (const Case& damaged : cases)
	{
		SCOPED_TRACE(++number);
		WriteFile(Folder / "preferences.db", damaged.Bytes);
		{
			GameRun run(Folder);
			EXPECT_THAT(run.Report(), testing::HasSubstr("preferences.db.damaged-" + std::to_string(number)));
			EXPECT_EQ(run.Store->Plain.Has("Music"), damaged.IsMusicRescued);
			run.Store->Plain.SetInt("new", 1);
		}
		EXPECT_EQ(ReadFile(Folder / ("preferences.db.damaged-" + std::to_string(number))), damaged.Bytes);
		GameRun next(Folder);
		EXPECT_EQ(next.Report(), "");
		EXPECT_TRUE(next.Store->Plain.Has("new"));
		EXPECT_EQ(next.Store->Plain.Has("Music"), damaged.IsMusicRescued);
	}
}

// The n-th save: every entry tells n in its own way.
void Save(Preferences& store, int n)
{
	store.Plain.SetInt("number", n);
	store.Encrypted.SetInt("number", n);
	store.Encrypted.SetText("GameState", std::string(1000 + n * 7919 % 200000, static_cast<char>('a' + n % 26)));
	store.Flush();
}

bool IsWhole(const Preferences& store, int n)
{
	std::string state = store.Encrypted.GetText("GameState");
	return store.Plain.GetInt("number") == n && store.Encrypted.GetInt("number") == n
		&& state == std::string(1000 + n * 7919 % 200000, static_cast<char>('a' + n % 26));
}

TEST_F(PreferencesTest, KillingTheGameAtAnyMomentLosesNothingThatWasWritten)
{
	int last = 0;
	{
		GameRun run(Folder);
		Save(*run.Store, 0);
	}
	for (int round = 0; round < 60; ++round)
	{
		int told[2];
		ASSERT_EQ(pipe(told), 0);
		pid_t writer = fork();
		if (writer == 0)
		{
			GameRun run(Folder);
			for (int n = last + 1;; ++n)
			{
				Save(*run.Store, n);
				if (write(told[1], &n, sizeof(n)) != sizeof(n))
					_exit(1);
			}
		}
		close(told[1]);
		usleep(round * 7919 % 40000); // within the opening, within the first saves, within later ones
		kill(writer, SIGKILL);
		waitpid(writer, nullptr, 0);
		for (int n; read(told[0], &n, sizeof(n)) == sizeof(n);)
			last = n;
		close(told[0]);

		GameRun run(Folder);
		EXPECT_EQ(run.Report(), "");
		int found = run.Store->Plain.GetInt("number");
		EXPECT_TRUE(found == last || found == last + 1) << found << " after " << last;
		EXPECT_TRUE(IsWhole(*run.Store, found));
		last = found;
	}
	EXPECT_GT(last, 60);
}

// In a process of its own, which may lose its rights.
template<class Game>
bool Succeeds(Game game)
{
	pid_t process = fork();
	if (process == 0)
		_exit(game() ? 0 : 1);
	int result = -1;
	waitpid(process, &result, 0);
	return result == 0;
}

void LimitFiles(rlim_t size)
{
	rlimit limit{size, RLIM_INFINITY};
	setrlimit(RLIMIT_FSIZE, &limit);
	signal(SIGXFSZ, SIG_IGN);
}

TEST_F(PreferencesTest, WhatWasSavedStaysWhenTheDiskIsFull)
{
	{
		GameRun run(Folder);
		Save(*run.Store, 1);
	}
	EXPECT_TRUE(Succeeds([&] {
		GameRun run(Folder);
		LimitFiles(100000);
		run.Store->Encrypted.SetText("GameState", std::string(500000, 'x'));
		run.Store->Plain.SetInt("number", 2);
		run.Store->Flush();
		FrameLoop::Current().RunFrame(0.1f); // tries nothing without a change
		bool isReported = run.Lines->size() == 1;
		LimitFiles(RLIM_INFINITY);
		{
			GameRun other(Folder);
			isReported &= IsWhole(*other.Store, 1);
		}
		run.Store->Plain.SetInt("number", 3); // takes the text along
		run.Store->Flush();
		return isReported && run.Lines->size() == 1;
	}));
	GameRun run(Folder);
	EXPECT_EQ(run.Store->Plain.GetInt("number"), 3);
	EXPECT_EQ(run.Store->Encrypted.GetText("GameState").size(), 500000u);
}

TEST_F(PreferencesTest, WhatWasSavedStaysWhenTheFolderMayNotBeWritten)
{
	{
		GameRun run(Folder);
		Save(*run.Store, 1);
	}
	constexpr uid_t Nobody = 65534;
	const bool isRoot = getuid() == 0; // who may write everywhere
	for (const fs::path& path : {Folder, Folder / "preferences.db", Folder / "preferences.key"})
		ASSERT_TRUE(!isRoot || chown(path.c_str(), Nobody, Nobody) == 0);
	fs::permissions(Folder, fs::perms::owner_read | fs::perms::owner_exec);
	EXPECT_TRUE(Succeeds([&] {
		if (isRoot && setuid(Nobody) != 0)
			return false;
		GameRun run(Folder);
		Save(*run.Store, 2);
		return run.Lines->size() == 1 && run.Lines->front().Type == LogType::Error && IsWhole(*run.Store, 2);
	}));
	fs::permissions(Folder, fs::perms::owner_all);
	GameRun run(Folder);
	EXPECT_TRUE(IsWhole(*run.Store, 1));
}
