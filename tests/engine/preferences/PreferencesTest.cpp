/*
 * Opens a preference store over one folder again and again, and between the runs damages, removes
 * or locks its files. A GameRun opens the store and keeps its log; when it goes out of scope the
 * run ends, and the next GameRun shows what reached the disk. Save and IsWhole write and check a
 * state numbered n, so that a mix of two saves is noticed. Games that are killed, lose rights or
 * meet limits run in forked processes, which leaves the test itself unharmed. The program's sync
 * functions are replaced, so a test can end a process at a chosen sync or rebuild the disk after a
 * power cut.
 */
#include "engine/preferences/Preferences.h"

#include "base/Context.h"
#include "base/Log.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "engine/preferences/FolderLock.h"

#include <csignal>
#include <filesystem>
#include <fstream>
#include <functional>
#include <map>
#include <optional>
#include <sqlite3.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace rooftop;
namespace fs = std::filesystem;

// The disk as a power cut would leave it: each file holds what it held when it was last synced.
namespace Disk {

// Keyed by file number instead of name, so a file that is renamed after its sync keeps its
// remembered bytes.
std::optional<std::map<ino_t, std::string>> Remembered; // none while nobody asks
// Counts down in Sync: 1 ends the process at the next sync, 0 lets it live.
int SyncsToLive = 0;                                    // the process ends at this one

std::string ReadFile(const fs::path& path)
{
	std::string bytes(fs::file_size(path), '\0');
	std::ifstream(path, std::ios::binary).read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
	return bytes;
}

// Gives 0 for a path that can't be looked up.
ino_t IdOf(const fs::path& path)
{
	struct stat facts;
	return stat(path.c_str(), &facts) == 0 ? facts.st_ino : 0;
}

int Sync(int file)
{
	// Ends before the bytes are remembered, and without destructors, so nothing is tidied up, just
	// as if the game were killed.
	if (SyncsToLive > 0 && --SyncsToLive == 0)
		_exit(1);
	// Linux shows an open descriptor as a link here, through which the file can be read from its
	// start, wherever the descriptor stands.
	const fs::path path = "/proc/self/fd/" + std::to_string(file);
	if (Remembered && fs::is_regular_file(path))
		(*Remembered)[IdOf(path)] = ReadFile(path);
	// Nothing is forced to the disk: what a killed process has written stays with the system
	// anyway, and power cuts are played from Remembered.
	return 0;
}

// Needs Remembered to be set. Names are taken from the folder as it is now, bytes from the last
// sync, so a file that was never synced comes out empty. Subfolders are left out, and so is
// SQLite's shared memory file, which it can rebuild from the log.
void CutPower(const fs::path& folder, const fs::path& after)
{
	fs::remove_all(after);
	fs::create_directories(after);
	for (const fs::directory_entry& file : fs::directory_iterator(folder))
		if (file.is_regular_file() && file.path().extension() != ".db-shm")
			std::ofstream(after / file.path().filename(), std::ios::binary) << (*Remembered)[IdOf(file.path())];
}

} // namespace Disk

// Every sync of this program, SQLite's too.
extern "C" int fsync(int file) { return Disk::Sync(file); }
extern "C" int fdatasync(int file) { return Disk::Sync(file); }

namespace {

// One run of the game over the files of a folder.
struct GameRun : Context
{
	explicit GameRun(const fs::path& folder)
	{
		// Lines are kept from before Open, so that what opening has to report is caught too.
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

// Permissions don't stop root, so tests of refused access change to this user when they run as
// root.
constexpr uid_t Nobody = 65534;
bool IsRoot() { return getuid() == 0; } // who may do everything

class PreferencesTest : public testing::Test
{
protected:
	// The process number keeps test programs that run side by side apart; the folder is emptied in
	// case an earlier one left something.
	PreferencesTest() : Folder(fs::temp_directory_path() / ("rooftop-preferences-" + std::to_string(getpid())))
	{
		fs::remove_all(Folder);
	}
	~PreferencesTest() override { fs::remove_all(Folder); }

	void GiveToAnybody() const
	{
		std::vector<fs::path> files = {Folder};
		for (const fs::directory_entry& file : fs::recursive_directory_iterator(Folder))
			files.push_back(file.path());
		// Only root needs to give the files away: an ordinary user owns them already.
		for (const fs::path& file : files)
			ASSERT_TRUE(!IsRoot() || chown(file.c_str(), Nobody, Nobody) == 0);
	}

	// Changes the file behind the game's back.
	void Sql(const char* sql)
	{
		// A connection of its own, used between runs, when no game has the file open.
		sqlite3* database = nullptr;
		ASSERT_EQ(sqlite3_open((Folder / "preferences.db").c_str(), &database), SQLITE_OK);
		EXPECT_EQ(sqlite3_exec(database, sql, nullptr, nullptr, nullptr), SQLITE_OK) << sqlite3_errmsg(database);
		sqlite3_close(database);
	}

	fs::path Folder;
};

using Disk::ReadFile;
void WriteFile(const fs::path& path, std::string_view bytes) { std::ofstream(path, std::ios::binary) << bytes; }

// The n-th save: every entry tells n in its own way.
std::string StateOf(int n) { return std::string(1000 + n * 7919 % 200000, static_cast<char>('a' + n % 26)); }

// Flushes at the end, so the state is meant to be on the disk on return. The text changes in
// length and letter: save 1 has 8919 times 'b', save 2 has 16838 times 'c'.
void Save(Preferences& store, int n)
{
	store.Plain.SetInt("number", n);
	store.Encrypted.SetInt("number", n);
	store.Encrypted.SetText("GameState", StateOf(n));
	store.Flush();
}

// All three values must come from the same save; one left over from another save makes this false.
bool IsWhole(const Preferences& store, int n)
{
	return store.Plain.GetInt("number") == n && store.Encrypted.GetInt("number") == n
		&& store.Encrypted.GetText("GameState") == StateOf(n);
}

// In a process of its own, which may lose its rights.
template<class Game>
bool Succeeds(Game game)
{
	pid_t process = fork();
	// The child must end here. If it returned, it would go on with the parent's test and in the
	// end remove the folder that the parent still uses.
	if (process == 0)
		_exit(game() ? 0 : 1);
	int result = -1;
	waitpid(process, &result, 0);
	// Zero means a regular end with success. Death by a signal gives another value, so a killed
	// game counts as failed.
	return result == 0;
}

// In a process of its own, which is an ordinary user's.
template<class Game>
bool SucceedsForAnybody(Game game)
{
	// The change of user can't be taken back, which is why it happens in the child. Without root
	// the game simply runs as the present user.
	return Succeeds([&] { return (!IsRoot() || setuid(Nobody) == 0) && game(); });
}

void LimitFiles(rlim_t size)
{
	// Only the soft limit is lowered, so the same process can lift it again later. It holds for
	// each file, not for their sum.
	rlimit limit{size, RLIM_INFINITY};
	setrlimit(RLIMIT_FSIZE, &limit);
}

} // namespace

TEST_F(PreferencesTest, KeepEveryTypeUntilTheNextRun)
{
	// These ticks have more digits than a double can hold, so a detour through floating point
	// would show.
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
			// The length is given, as the text would otherwise end at its zero byte.
			entries->SetText("text", std::string("a\0b", 3));
			entries->SetText("none", "");
			entries->SetBool("bool", true);
			entries->SetDateTime("date", date);
			entries->SetInt("deleted", 1);
		}
		// The same key exists in both sets: Plain must end with 5 while Encrypted keeps -7.
		first.Store->Plain.SetInt("int", 5);
		first.Store->Flush();
		// Comes after the flush, so only the end of the run can bring it to the disk.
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

	// Has to follow the check for an empty report, since reading a text as a number logs a line
	// and gives the default.
	EXPECT_EQ(entries.GetInt("text", 3), 3);
	EXPECT_THAT(second.Report(), testing::HasSubstr("another type"));
}

TEST_F(PreferencesTest, ADamagedDateIsTheDefault)
{
	{
		GameRun run(Folder);
		run.Store->Plain.SetDateTime("date", DateTime(2026, 3, 2));
	}
	// The row keeps its type, so the damage shows only when the value is read as a date.
	Sql("UPDATE Entries SET Value = X'FFFFFFFFFFFFFF3F' WHERE Key = 'date'");
	GameRun run(Folder);
	EXPECT_EQ(run.Store->Plain.GetDateTime("date"), DateTime());
	EXPECT_THAT(run.Report(), testing::HasSubstr("no date"));
}

TEST_F(PreferencesTest, AreWrittenAtTheEndOfTheFrame)
{
	GameRun run(Folder);
	// Changed late in the frame and without a flush, so the frame itself must see to the writing.
	FrameLoop::Current().Add(FramePhase::AfterLateUpdate, [&] { run.Store->Plain.SetInt("saved", 1); });
	FrameLoop::Current().RunFrame(0.1f);
	while (!GameRun(Folder).Store->Plain.Has("saved")) // the write needs no further frame, but a moment
		usleep(1000);
}

TEST_F(PreferencesTest, OfTwoGamesInAFolderOnlyTheFirstIsSaved)
{
	{
		GameRun first(Folder);
		Save(*first.Store, 1);
		{
			// The first game still holds the folder. The second may read what was saved, but its
			// save, its frame and its DeleteAll must all leave the files alone.
			GameRun second(Folder);
			EXPECT_TRUE(IsWhole(*second.Store, 1));
			EXPECT_THAT(second.Report(), testing::HasSubstr("Another game is being played here."));
			Save(*second.Store, 2);
			FrameLoop::Current().RunFrame(0.1f);
			EXPECT_FALSE(second.Store->IsKept());
			second.Store->DeleteAll();
		}
		first.Store->Plain.SetInt("late", 1);
	}
	GameRun next(Folder);
	EXPECT_TRUE(IsWhole(*next.Store, 1));
	EXPECT_TRUE(next.Store->Plain.Has("late"));
	// The second game isn't counted: these are the first one's session and this one.
	EXPECT_EQ(next.Store->SessionCount(), 2);
	EXPECT_TRUE(next.Store->IsKept());
}

TEST_F(PreferencesTest, WhoComesSecondIntoAnEmptyFolderLeavesItEmpty)
{
	// Stands for a first game that has the folder but hasn't written anything yet.
	const FolderLock first(Folder);
	GameRun second(Folder);
	EXPECT_TRUE(second.Store->IsGuest());
	EXPECT_TRUE(fs::is_empty(Folder));
	WriteFile(Folder / "preferences.db", ""); // the first one is just making it
	GameRun third(Folder);
	// One line only, so the empty file must not be reported as damage as well.
	EXPECT_EQ(third.Lines->size(), 1u) << third.Report();
}

TEST_F(PreferencesTest, NobodyElseBeginsBetweenTwoGamesOfARun)
{
	fs::create_directories(Folder);
	const pid_t run = fork();
	if (run == 0)
	{
		// Held across both games, which must still count as kept although their own process has
		// the folder locked.
		const FolderLock lock(Folder, FolderLock::Span::Run);
		for (int day = 1; day < 3; ++day)
		{
			if (!GameRun(Folder).Store->IsKept())
				_exit(1);
			// The game above has already ended here, so only the outer lock can keep others out
			// while the parent looks.
			raise(SIGSTOP);
		}
	}
	for (int day = 1; day < 3; ++day)
	{
		int state = 0;
		// WUNTRACED lets this return when the child stops, not only when it ends.
		waitpid(run, &state, WUNTRACED);
		ASSERT_TRUE(WIFSTOPPED(state));
		EXPECT_TRUE(FolderLock(Folder).IsTaken());
		// The second time the child is killed while it is stopped, so it never leaves its loop to
		// run the parent's part.
		kill(run, day == 1 ? SIGCONT : SIGKILL);
	}
	// Waits until the child is gone, as its lock lasts as long as it does.
	waitpid(run, nullptr, 0);
	EXPECT_FALSE(FolderLock(Folder).IsTaken());
}

TEST_F(PreferencesTest, DeletingAllMakesTheNextRunAFirstOne)
{
	{
		GameRun run(Folder);
		run.Store->Encrypted.SetText("DeviceId", "a");
		run.Store->Flush();
		run.Store->KeepCopy();
		run.Store->Flush();
		// A foreign file in the copy's folder: DeleteAll must leave it there and remove only its
		// own.
		WriteFile(Folder / "copy/of somebody else", "");
		run.Store->DeleteAll();
		EXPECT_FALSE(run.Store->Encrypted.Has("DeviceId"));
		// Written after DeleteAll, it must be kept, and yet the next run counts as the first.
		run.Store->Plain.SetInt("late", 1);
	}
	EXPECT_EQ(std::distance(fs::directory_iterator(Folder / "copy"), {}), 1);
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

	// Level gets the sealed value of Cash, and Number another type. Both must be refused, because
	// a value is bound to its key and type.
	Sql("UPDATE Entries SET Value = (SELECT Value FROM Entries WHERE Key = 'Cash') WHERE Key = 'Level';"
		"UPDATE Entries SET Type = 1 WHERE Key = 'Number'");
	{
		GameRun run(Folder);
		EXPECT_EQ(run.Store->Encrypted.GetText("Cash"), "much of a secret");
		EXPECT_EQ(run.Store->Encrypted.GetText("Level", "default"), "default");
		EXPECT_FALSE(run.Store->Encrypted.Has("Number"));
		// Two entries are bad, but a run reports them in a single line.
		ASSERT_EQ(run.Lines->size(), 1u) << run.Report();
		EXPECT_THAT(run.Report(), testing::Not(testing::HasSubstr("secret")));
		// Writing one bad entry and deleting the other must be enough to silence the next run.
		run.Store->Encrypted.SetText("Level", "new");
		run.Store->Encrypted.Delete("Number");
	}
	GameRun mended(Folder);
	EXPECT_EQ(mended.Store->Encrypted.GetText("Level"), "new");
	EXPECT_EQ(mended.Report(), "");
}

TEST_F(PreferencesTest, ALostOrDamagedKeyCostsOnlyWhatWasEncrypted)
{
	// An empty key file, one that is too short, and with nullptr none at all.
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
		EXPECT_EQ(run.Lines->size(), 1u) << run.Report();
	}
	// The damaged keys are numbered in turn, so the second doesn't overwrite the first.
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
	// Music is rescued in the last case alone: there just the header is wrong, while the rows are
	// still intact.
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
		// The number also names the kept file: the bytes of the first case must be found in
		// damaged-1.
		SCOPED_TRACE(++number);
		WriteFile(Folder / "preferences.db", damaged.Bytes);
		{
			GameRun run(Folder);
			EXPECT_THAT(run.Report(), testing::HasSubstr("The file will be kept"));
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

TEST_F(PreferencesTest, BelongToThePlayerAlone)
{
	GameRun(Folder).Store->Flush();
	fs::permissions(Folder / "preferences.db", fs::perms::all); // as an older game left it
	// Opening must take the extra rights away again. The run stays open during the check, so files
	// that exist only meanwhile are looked at too.
	GameRun run(Folder);
	run.Store->KeepCopy();
	run.Store->Flush();
	for (const fs::directory_entry& file : fs::recursive_directory_iterator(Folder))
	{
		const bool isPrivate = file.status().permissions() == (fs::perms::owner_read | fs::perms::owner_write);
		EXPECT_TRUE(isPrivate || file.is_directory()) << file.path();
	}
}

TEST_F(PreferencesTest, WhatIsDamagedComesBackFromTheLastCopy)
{
	{
		GameRun run(Folder);
		run.Store->Plain.SetInt("Music", 1);
		Save(*run.Store, 1);
		run.Store->KeepCopy();
		run.Store->Flush();
		Save(*run.Store, 2);
		// The copy holds save 1 and the file a later state with number 3, so the number tells
		// which of the two was read.
		run.Store->Encrypted.SetInt("number", 3);
	}
	const fs::path whole = Folder.string() + "-whole";
	fs::rename(Folder, whole);
	const std::function<void()> damages[] = {
		[&] { Sql("UPDATE Entries SET Value = zeroblob(1) || substr(Value, 2) WHERE Key = 'GameState'"); },
		[&] { WriteFile(Folder / "preferences.db", "no database"); },
		[&] { fs::remove(Folder / "preferences.db"); },
		[&] { // a value that claims to be longer than any can be
			Sql("DROP TABLE Entries; CREATE TABLE Entries(IsEncrypted, Key, Type); INSERT INTO Entries VALUES(1, 'GameState', 2);"
				"ALTER TABLE Entries ADD COLUMN Value AS (zeroblob(2000000000))");
		},
		[&] { fs::remove(Folder / "preferences.key"); },
		[&] { // can't even be opened
			fs::remove(Folder / "preferences.db");
			fs::create_directory(Folder / "preferences.db");
		},
		[&] { // keep their readers waiting
			for (const char* file : {"preferences.db", "preferences.key"})
			{
				fs::remove(Folder / file);
				mkfifo((Folder / file).c_str(), S_IRUSR | S_IWUSR);
			}
		},
	};
	int number = 0;
	for (const auto& damage : damages)
	{
		SCOPED_TRACE(++number);
		// Each damage starts from the same whole folder, so none builds on what an earlier one
		// left.
		fs::copy(whole, Folder, fs::copy_options::recursive);
		damage();
		for (int start = 0; start < 2; ++start) // the second one finds everything mended
		{
			GameRun run(Folder);
			EXPECT_TRUE(run.Store->Encrypted.GetText("GameState") == StateOf(1));
			// The first damage hits the text alone, so the number still comes from the file, as 3;
			// in the other cases everything comes from the copy, as 1.
			EXPECT_EQ(run.Store->Encrypted.GetInt("number"), number == 1 ? 3 : 1);
			EXPECT_TRUE(run.Store->Plain.Has("Music"));
			EXPECT_EQ(run.Report().empty(), start > 0) << run.Report();
		}
		fs::remove_all(Folder);
	}
	fs::remove_all(whole);
}

TEST_F(PreferencesTest, ACopyThatIsNewerThanTheFileCounts)
{
	{
		GameRun run(Folder);
		Save(*run.Store, 1);
	}
	// Killed, the game can't close its database, which would fold the log into the main file. The
	// saves made here then depend on the log, which is spoilt below, while the copy has save 3.
	EXPECT_FALSE(Succeeds([&] {
		GameRun run(Folder);
		Save(*run.Store, 2);
		Save(*run.Store, 3);
		run.Store->KeepCopy();
		run.Store->Flush();
		return raise(SIGKILL) == 0;
	}));
	std::string log = ReadFile(Folder / "preferences.db-wal");
	log[0] ^= 1; // SQLite takes it for the end
	WriteFile(Folder / "preferences.db-wal", log);
	for (int start = 0; start < 2; ++start)
	{
		GameRun run(Folder);
		EXPECT_TRUE(IsWhole(*run.Store, 3));
		EXPECT_EQ(run.Report().empty(), start > 0) << run.Report();
	}
}

// The copy is older, whatever a bit in the count of writes has become.
TEST_F(PreferencesTest, ADamagedCountOfWritesLeavesTheFileInItsPlace)
{
	{
		GameRun run(Folder);
		run.Store->KeepCopy();
		Save(*run.Store, 1);
		Save(*run.Store, 2);
	}
	const std::string whole = ReadFile(Folder / "preferences.db");
	// Ten is the length of the key WriteCount. The window runs from 6 bytes before the key's start
	// to 54 behind it.
	constexpr std::size_t Header = 6, Row = 10 + 24 + 4 + 16;
	int places = 0; // the row, and its line in the index
	for (std::size_t row = 0; (row = whole.find("WriteCount", row + 1)) != std::string::npos; ++places)
		for (std::size_t byte = row - Header; byte < std::min(row + Row, whole.size()); ++byte)
		{
			std::string damaged = whole;
			// One bit per byte, and a different one each time: bit 0 at byte 8, bit 1 at byte 9,
			// and so on.
			damaged[byte] = static_cast<char>(damaged[byte] ^ 1 << byte % 8);
			WriteFile(Folder / "preferences.db", damaged);
			GameRun run(Folder);
			EXPECT_TRUE(IsWhole(*run.Store, 2)) << "place " << places << ", byte " << byte - row;
		}
	// Makes sure that the loop found its places; with none it would have tested nothing.
	EXPECT_EQ(places, 2);
}

TEST_F(PreferencesTest, OfOlderGamesTheCountOfWritesIsReadToo)
{
	{
		GameRun run(Folder);
		run.Store->KeepCopy();
		Save(*run.Store, 1);
		Save(*run.Store, 2);
	}
	// Puts one decimal digit into the first of four bytes: 9 gives 09000000. The argument must
	// therefore stay below 10.
	const auto makeOlder = [&](int writes) { // such games didn't encrypt it
		Sql(Format("DELETE FROM Entries WHERE Key = 'WriteCount'; INSERT INTO Entries VALUES(0, 'WriteCount', 0, X'0{0}000000')", writes).c_str());
	};
	// More than the copy has counted, so the file is the newer one and nothing is reported. The
	// run below then renews the copy, which makes the later 5 too small.
	makeOlder(9);
	{
		GameRun run(Folder);
		EXPECT_TRUE(IsWhole(*run.Store, 2));
		EXPECT_EQ(run.Report(), "");
		run.Store->KeepCopy();
	}
	makeOlder(5); // what came since then is lost
	GameRun run(Folder);
	EXPECT_THAT(run.Report(), testing::HasSubstr("The game goes on from the last copy"));
}

TEST_F(PreferencesTest, AGameThatIsGoneWithItsCopyIsReported)
{
	for (const bool isEmpty : {false, true})
	{
		// No copy is asked for, so nothing can replace the file once it is removed.
		GameRun(Folder).Store->Flush();
		fs::remove(Folder / "preferences.db");
		if (isEmpty)
			WriteFile(Folder / "preferences.db", "");
		EXPECT_THAT(GameRun(Folder).Report(), testing::HasSubstr("A new game begins."));
		EXPECT_EQ(GameRun(Folder).Report(), "");
	}
}

TEST_F(PreferencesTest, AFolderInPlaceOfTheLogHidesNothing)
{
	{
		GameRun run(Folder);
		Save(*run.Store, 1);
	}
	fs::create_directory(Folder / "preferences.db-wal");
	// The first round reads save 1 and writes save 2, the second reads save 2: saving must work as
	// well as reading.
	for (int n = 1; n < 3; ++n)
	{
		GameRun run(Folder);
		EXPECT_TRUE(IsWhole(*run.Store, n));
		EXPECT_EQ(run.Report(), "");
		Save(*run.Store, n + 1);
	}
}

TEST_F(PreferencesTest, WhatCannotBeOpenedForAMomentStaysAsItIs)
{
	{
		GameRun run(Folder);
		Save(*run.Store, 1);
		run.Store->KeepCopy();
		run.Store->Flush();
		Save(*run.Store, 2);
	}
	// The children run as another user when this is root, and could open nothing if the files
	// weren't theirs.
	GiveToAnybody();
	using Files = std::vector<const char*>;
	for (const Files& files : {Files{"preferences.db"}, Files{"preferences.key"}, Files{"preferences.key", "copy/preferences.key"}})
	{
		SCOPED_TRACE(files.back());
		const auto allowReading = [&](bool isAllowed) {
			for (const char* file : files)
				fs::permissions(Folder / file, isAllowed ? fs::perms::owner_read | fs::perms::owner_write : fs::perms::none);
		};
		// With one file closed the game starts from the copy, save 1. With both keys closed it
		// can't read the copy either.
		allowReading(false);
		EXPECT_TRUE(SucceedsForAnybody([&] {
			GameRun run(Folder);
			const bool isOfCopy = IsWhole(*run.Store, 1);
			allowReading(true);
			// Must not reach the disk even though the files can be read again by now: it would
			// replace save 2, which this game never saw. The next process checks that save 2 is
			// still there.
			Save(*run.Store, 3);
			return isOfCopy == (files.size() == 1) && !run.Store->IsKept() && run.Report().starts_with("Nothing will be saved");
		}));
		EXPECT_TRUE(SucceedsForAnybody([&] {
			GameRun run(Folder);
			return IsWhole(*run.Store, 2) && run.Report().empty();
		}));
	}
	fs::remove(Folder / "preferences.db"); // nor is it taken for lost while there is a copy that can't be opened
	fs::permissions(Folder / "copy/preferences.db", fs::perms::none);
	EXPECT_TRUE(SucceedsForAnybody([&] { return !GameRun(Folder).Store->IsKept(); }));
	fs::permissions(Folder / "copy/preferences.db", fs::perms::owner_read);
	EXPECT_TRUE(SucceedsForAnybody([&] { return IsWhole(*GameRun(Folder).Store, 1); }));
}

TEST_F(PreferencesTest, AreWrittenWithoutAThreadWhereNoneCanBeStarted)
{
	// Run as an ordinary user, because Linux doesn't hold root to the limit on processes, which
	// counts threads too.
	EXPECT_TRUE(SucceedsForAnybody([&] {
		const rlimit none{0, 0};
		setrlimit(RLIMIT_NPROC, &none);
		GameRun run(Folder);
		run.Store->Plain.SetInt("frame", 1);
		FrameLoop::Current().RunFrame(0.1f);
		FrameLoop::Current().RunFrame(0.1f);
		const bool isWritten = GameRun(Folder).Store->Plain.Has("frame");
		Save(*run.Store, 1);
		return isWritten && run.Report().empty();
	}));
	EXPECT_TRUE(IsWhole(*GameRun(Folder).Store, 1));
}

TEST_F(PreferencesTest, EveryRowIsReadThatStillCanBe)
{
	{
		GameRun run(Folder);
		for (int i = 0; i < 300; ++i)
			run.Store->Plain.SetText("setting" + std::to_string(i), std::string(100, 'x'));
		Save(*run.Store, 1);
	}
	const std::string whole = ReadFile(Folder / "preferences.db");
	int kept = 0;
	// Starts at 1 and so spares the first page with the file's header; each other page in turn
	// loses its first 200 bytes.
	for (std::size_t page = 1; page * 16384 < whole.size(); ++page)
	{
		std::string damaged = whole;
		damaged.replace(page * 16384, 200, std::string(200, '\x7f'));
		WriteFile(Folder / "preferences.db", damaged);
		GameRun run(Folder);
		kept += run.Store->Encrypted.GetText("GameState") == StateOf(1);
	}
	EXPECT_GE(kept, 3) << "of five pages; the game and what leads to it stand in the others";
}

TEST_F(PreferencesTest, ABlockThatTheDiskLostNeverKeepsTheGameFromStarting)
{
	{
		GameRun run(Folder);
		for (int i = 0; i < 300; ++i)
			run.Store->Plain.SetText("setting" + std::to_string(i), std::string(100, 'x'));
	}
	const std::string whole = ReadFile(Folder / "preferences.db");
	constexpr std::size_t Block = 4096;
	// Takes every block, the header's included. Entries may be lost here; what counts is that the
	// game starts and can save.
	for (std::size_t start = 0; start < whole.size(); start += Block)
	{
		std::string damaged = whole;
		damaged.replace(start, Block, std::string(Block, '\0'));
		WriteFile(Folder / "preferences.db", damaged);
		GameRun run(Folder); // where rows of zeros stood between others, it read these again and again
		run.Store->Plain.SetInt("new", 1);
		run.Store->Flush();
		EXPECT_TRUE(run.Store->IsKept()) << "block " << start / Block;
	}
}

TEST_F(PreferencesTest, KillingTheGameAtAnyMomentLosesNothingThatWasWritten)
{
	// The highest save known to be written: told by a writer or found after its death.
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
				// Told only after the flush, so each number the parent hears must be found on the
				// disk.
				if (write(told[1], &n, sizeof(n)) != sizeof(n))
					_exit(1);
			}
		}
		// If the parent kept its own writing end, reading would never come to an end after the
		// writer's death.
		close(told[1]);
		auto hear = [&] {
			int n;
			return read(told[0], &n, sizeof(n)) == sizeof(n) ? last = n, true : false;
		};
		for (int saves = round % 4; saves > 0; --saves) // before the first save, or behind some
			ASSERT_TRUE(hear());
		// Spreads the kills over 10 milliseconds: 7919 microseconds in round 1, 5838 in round 2.
		usleep(round * 7919 % 10000); // somewhere in the next one
		kill(writer, SIGKILL);
		waitpid(writer, nullptr, 0);
		// Takes in what the writer told between the last hearing and its death; otherwise last
		// would be too low.
		while (hear()) {}
		close(told[0]);

		GameRun run(Folder);
		EXPECT_EQ(run.Report(), "");
		int found = run.Store->Plain.GetInt("number");
		// One more is right as well: the writer may die after a save is written and before it is
		// told.
		EXPECT_TRUE(found == last || found == last + 1) << found << " after " << last;
		EXPECT_TRUE(IsWhole(*run.Store, found));
		last = found;
	}
	// The rounds wait for 0, 1, 2 and 3 saves in turn, at least 90 in all, so a smaller number
	// means saves were lost.
	EXPECT_GT(last, 60);
}

// Wherever the game ends while a damaged file is replaced, the next start finds what could be read.
TEST_F(PreferencesTest, KillingTheGameWhileItMendsItsFileLosesNothing)
{
	{
		GameRun run(Folder);
		Save(*run.Store, 1);
	}
	std::string freePages = ReadFile(Folder / "preferences.db");
	freePages[39] = 50; // claims free pages that don't exist
	int deaths = 0;
	// Round by round the child dies one sync later, until it lives through the whole repair. That
	// last round is counted too, so more than 3 means at least three deaths.
	for (bool isDead = true; isDead; ++deaths)
	{
		WriteFile(Folder / "preferences.db", freePages);
		isDead = !Succeeds([&] {
			// Set in the child's memory alone; the parent's syncs go on undisturbed.
			Disk::SyncsToLive = deaths + 1;
			GameRun run(Folder);
			run.Store->Flush();
			return true;
		});
		GameRun run(Folder);
		ASSERT_TRUE(IsWhole(*run.Store, 1)) << "killed at step " << deaths;
	}
	EXPECT_GT(deaths, 3);
}

TEST_F(PreferencesTest, WhatWasFlushedSurvivesAPowerCut)
{
	const fs::path later = Folder.string() + "-later";
	// Switched on before the store is opened, so that the first syncs of its files are remembered
	// too.
	Disk::Remembered.emplace();
	GameRun run(Folder);
	for (int n = 1; n < 20; ++n)
	{
		if (n % 2 == 0) // written by a frame, which doesn't wait for the disk
		{
			run.Store->Plain.SetInt("frame", n);
			FrameLoop::Current().RunFrame(0.1f);
		}
		// The flush must also secure what the frame wrote before it without waiting.
		Save(*run.Store, n);
		Disk::CutPower(Folder, later);
		GameRun next(later);
		ASSERT_EQ(next.Report(), "");
		ASSERT_TRUE(IsWhole(*next.Store, n)) << n;
		// The last even number up to n: 4 for n = 5, and 0 for n = 1, when no frame has written
		// yet.
		ASSERT_EQ(next.Store->Plain.GetInt("frame"), n / 2 * 2);
	}
	Disk::Remembered.reset();
	fs::remove_all(later);
}

TEST_F(PreferencesTest, WhatWasSavedStaysWhenTheDiskIsFull)
{
	{
		GameRun run(Folder);
		Save(*run.Store, 1);
	}
	EXPECT_TRUE(Succeeds([&] {
		GameRun run(Folder);
		// Room for the small number but not for the text. The number must not be saved alone, so
		// save 1 has to stay whole.
		LimitFiles(100000);
		run.Store->Encrypted.SetText("GameState", std::string(500000, 'x'));
		run.Store->Plain.SetInt("number", 2);
		run.Store->KeepCopy();
		run.Store->Flush();
		FrameLoop::Current().RunFrame(0.1f); // tries nothing without a change
		bool isReported = run.Lines->size() == 1;
		LimitFiles(RLIM_INFINITY);
		{
			GameRun other(Folder);
			isReported &= IsWhole(*other.Store, 1);
		}
		// A new change starts another attempt, which must bring the text and the copy that are
		// still due.
		run.Store->Plain.SetInt("number", 3); // takes the text along
		run.Store->Flush();
		return isReported && run.Lines->size() == 1;
	}));
	GameRun run(Folder);
	EXPECT_EQ(run.Store->Plain.GetInt("number"), 3);
	EXPECT_EQ(run.Store->Encrypted.GetText("GameState").size(), 500000u);
	EXPECT_EQ(run.Store->ReadCopy().GetText("GameState").size(), 500000u) << "was due, too";
}

TEST_F(PreferencesTest, ADiskThatFillsWhileHePlaysHasRoomForEverySave)
{
	EXPECT_TRUE(Succeeds([&] {
		GameRun run(Folder);
		LimitFiles(1'000'000);
		// The texts come to more than 2.7 million characters, while a file may hold a million
		// bytes, so old space has to be used again.
		for (int n = 1; n <= 30; ++n)
			Save(*run.Store, n);
		return run.Lines->empty();
	}));
	EXPECT_TRUE(IsWhole(*GameRun(Folder).Store, 30));
}

// Starts where nothing can be written, plays on, and is saved once it can be.
bool PlaysAndIsSavedLater(const fs::path& folder, const std::function<void()>& allowWriting)
{
	GameRun run(folder);
	const bool isThere = IsWhole(*run.Store, 1);
	Save(*run.Store, 2);
	Save(*run.Store, 3);
	// Two saves fail, but the player is told once, when the game finds it can't save.
	const bool isTold = !run.Store->IsKept() && run.Lines->size() == 1 && run.Lines->front().Type == LogType::Error;
	allowWriting();
	for (int frame = 0; frame < 100; ++frame)
		FrameLoop::Current().RunFrame(0.1f);
	// Runs frames for as long as it takes, since later attempts to save come with the frames.
	while (!run.Store->IsKept())
		FrameLoop::Current().RunFrame(0.1f);
	return isThere && isTold;
}

TEST_F(PreferencesTest, AGameThatCanOnlyBeReadIsPlayedAndSavedLater)
{
	const auto kill = [&] { // leaves a log
		return !Succeeds([&] {
			GameRun run(Folder);
			Save(*run.Store, 1);
			return raise(SIGKILL) == 0;
		});
	};
	const auto end = [&] {
		GameRun run(Folder);
		Save(*run.Store, 1);
		return true;
	};
	// Once with a log left by a killed game and once after a regular end, as the files to be read
	// differ.
	for (const std::function<bool()>& leave : {std::function<bool()>(kill), std::function<bool()>(end)})
	{
		ASSERT_TRUE(leave());
		EXPECT_TRUE(Succeeds([&] {
			LimitFiles(0);
			return PlaysAndIsSavedLater(Folder, [] { LimitFiles(RLIM_INFINITY); });
		})) << "a full disk";
		EXPECT_TRUE(IsWhole(*GameRun(Folder).Store, 3));

		// Puts save 1 back, which PlaysAndIsSavedLater expects to find; the part above ended with
		// save 3.
		ASSERT_TRUE(leave());
		GiveToAnybody();
		const auto allowWriting = [&](bool isAllowed) {
			const auto change = isAllowed ? fs::perm_options::add : fs::perm_options::remove;
			// The folder is closed as well, so that no new files can be made beside the old ones.
			fs::permissions(Folder, fs::perms::owner_write, change);
			for (const fs::directory_entry& file : fs::directory_iterator(Folder))
				fs::permissions(file.path(), fs::perms::owner_write, change);
		};
		allowWriting(false);
		EXPECT_TRUE(SucceedsForAnybody([&] {
			return PlaysAndIsSavedLater(Folder, [&] { allowWriting(true); });
		})) << "a read-only folder";
		EXPECT_TRUE(IsWhole(*GameRun(Folder).Store, 3));
	}
}
