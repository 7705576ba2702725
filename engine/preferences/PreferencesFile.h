#pragma once

#include "engine/preferences/Cipher.h"
#include "engine/preferences/PreferenceEntries.h"

#include <memory>
#include <optional>
#include <vector>

struct sqlite3;

namespace rooftop {

// Where preferences stay between two runs: one SQLite file, with the key of the encrypted entries beside it. What fails
// is an exception that names the file. Any thread may use it, one at a time.
//
// A write goes to the end of a log (WAL) that is moved to its place now and then. Ending the process at any moment loses
// nothing that was written; after a power cut what was written since `Sync` may be missing, never a part of one write.
class PreferencesFile
{
public:
	struct Entry
	{
		bool IsEncrypted;
		std::string Key;
		std::optional<PreferenceValue> Value; // none deletes it
	};

	enum class Access
	{
		Write,
		Read, // while another game writes; nothing is changed in the folder, not even the key
	};

	// Reads what is there, which takes neither the right nor the space to write.
	explicit PreferencesFile(std::string folder, Access access = Access::Write);

	std::vector<Entry> TakeEntries() { return std::move(_entries); }

	// What is wrong with the file, if anything is. Then the next write must hold every entry: it makes a new file, which takes
	// the place of this one in one step. This one is kept beside it.
	const std::string& Damage() const { return _damage; }

	// Whether an earlier run left its key, but no file or an empty one.
	bool WasLost() const { return _wasLost; }

	// Why the file can't even be opened now, if that is so. It may be whole, so nothing was read and nothing can be written.
	const std::string& Obstacle() const { return _obstacle; }

	// All changes or none. If the file couldn't be written until now, this tries again.
	void Write(const std::vector<Entry>& changes) { Write(changes, ""); }
	void WriteAll(const std::vector<Entry>& entries) { Write(entries, "DELETE FROM Entries"); } // in place of all it holds
	void Sync(); // returns when all that was written is on the disk

private:
	class Statement;

	void ReadEntries();
	void NoteDamage(const std::exception& damage);
	void ReadEntry(Statement& row);
	void OpenToRead(Access access);
	void OpenToWrite();
	void Open(const std::string& path, const char* journal);
	void Write(const std::vector<Entry>& changes, const char* before);
	void Replace(const std::vector<Entry>& entries);
	void Put(const std::vector<Entry>& changes, const char* before = "");
	void Put(const Entry& change);
	void Execute(const char* sql);
	void Check(int result) const; // throws what SQLite says

	std::string _folder;
	std::string _path = _folder + "/preferences.db";
	Cipher _cipher;
	std::unique_ptr<sqlite3, int (*)(sqlite3*)> _database; // none until it can be written
	std::vector<Entry> _entries;
	std::string _damage;
	bool _wasLost = false;
	std::string _obstacle;
};

} // namespace rooftop
