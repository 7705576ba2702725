#pragma once

#include "engine/preferences/Cipher.h"
#include "engine/preferences/PreferenceEntries.h"

#include <future>
#include <memory>
#include <optional>
#include <vector>

struct sqlite3;

namespace rooftop {

// Where preferences stay between two runs: one SQLite file, with the key of the encrypted entries beside it. What fails
// is an exception that names the file.
//
// A write goes to the end of a log (WAL) that is moved to its place now and then, so only that waits for the disk. Ending
// the process at any moment loses nothing that was written; after a power cut the last seconds may be missing, never a
// part of one write.
class PreferencesFile
{
public:
	struct Entry
	{
		bool IsEncrypted;
		std::string Key;
		std::optional<PreferenceValue> Value; // none deletes it
	};

	// Makes what is missing. A damaged file is kept under another name, and whatever it still tells moves to a new one.
	explicit PreferencesFile(const std::string& folder);

	// What the file held when it was opened, without entries that are damaged or sealed with another key.
	std::vector<Entry> TakeEntries() { return std::move(_entries); }

	// Writes all changes or none, in a thread of its own: a long text takes some milliseconds, which no frame has.
	void BeginWrite(std::vector<Entry> changes);
	bool IsWriting() const;

	// Waits for the write that was begun and throws its error. False if there is none.
	bool EndWrite();

	void DeleteAll() { Execute("DELETE FROM Entries"); }

private:
	class Statement;

	void Open();
	void ReadEntries();
	void Execute(const char* sql);
	void Check(int result) const; // throws what SQLite says
	void Write(const std::vector<Entry>& changes);
	void Put(const Entry& change);

	std::string _path;
	Cipher _cipher;
	std::unique_ptr<sqlite3, int (*)(sqlite3*)> _database;
	std::vector<Entry> _entries;
	std::future<void> _write;
};

} // namespace rooftop
