/*
 * Times how long a save takes until it is on the disk, for texts of 130 KB and 1 MB, and then the
 * reading of one number. Each save changes a single byte of the text, so neither side is handed
 * the same value twice in a row.
 */
#include "base/Context.h"
#include "bench/Bench.h"
#include "engine/preferences/Preferences.h"

#include <filesystem>
#include <sqlite3.h>
#include <string>

using namespace rooftop;

// The peer keeps the same text in bare SQLite, with its usual pages, in one transaction a save and without encryption. Both
// wait for the disk.
BENCH(Preferences)
{
	const std::filesystem::path folder = std::filesystem::temp_directory_path() / "rooftop-bench-preferences";
	std::filesystem::remove_all(folder);
	Context context;
	Preferences& store = Preferences::Current();
	store.Open(folder);

	sqlite3* database = nullptr;
	// SQLite creates files but no folders, and the old folder was removed, so this has to follow
	// store.Open.
	sqlite3_open((folder / "peer.db").c_str(), &database);
	sqlite3_exec(database, "PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;"
		"CREATE TABLE Entries(Key TEXT PRIMARY KEY, Value)", nullptr, nullptr, nullptr);
	sqlite3_stmt* put = nullptr;
	sqlite3_prepare_v2(database, "INSERT OR REPLACE INTO Entries VALUES('GameState', ?)", -1, &put, nullptr);

	for (int size : {130'000, 1'000'000})
	{
		std::string state(size, 'x');
		int count = 0;
		auto change = [&]() -> const std::string& {
			// Flips between x and y, which differ in their lowest bit, so the text keeps its
			// length. The first call changes index 1, and the index wraps at the end.
			state[++count % size] ^= 1;
			return state;
		};
		Compare("save an encrypted game and wait: " + std::to_string(size / 1000) + " KB",
			[&] {
				store.Encrypted.SetText("GameState", change());
				store.Flush();
			},
			[&] {
				const std::string& text = change();
				// SQLITE_STATIC makes no copy: the text must stay as it is until the step is done,
				// and it does, because the next change comes with the next save.
				sqlite3_bind_text(put, 1, text.data(), text.size(), SQLITE_STATIC);
				sqlite3_step(put);
				// A statement that has run must be reset before it can be bound again.
				sqlite3_reset(put);
			});
	}
	// The connection can't close while a statement is left.
	sqlite3_finalize(put);
	sqlite3_close(database);

	store.Encrypted.SetInt("numberDaysVisited", 7);
	Measure("read a number from the preferences", [&] { Keep(store.Encrypted.GetInt("numberDaysVisited")); });
}
