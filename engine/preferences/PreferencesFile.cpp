#include "engine/preferences/PreferencesFile.h"

#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "engine/preferences/SafeFiles.h"

#include <cstring>
#include <filesystem>
#include <sqlite3.h>

namespace rooftop {

namespace {

// Larger pages than usual: the saved game alone fills 130 KB to 1 MB and is written as a whole.
constexpr const char* PageSize = "PRAGMA page_size = 16384";
constexpr const char* WriteAheadLog = "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; "
	"PRAGMA wal_autocheckpoint = 256"; // 4 MB
constexpr const char* Table = "CREATE TABLE IF NOT EXISTS Entries("
	"IsEncrypted INTEGER, Key TEXT, Type INTEGER, Value BLOB, PRIMARY KEY(IsEncrypted, Key))";

class DamagedFileException : public Exception
{
public:
	using Exception::Exception;
};

// The bytes in the value's own memory.
std::string_view BytesOf(const PreferenceValue& value)
{
	if (auto* text = std::get_if<std::string>(&value))
		return *text;
	auto bytes = [](auto& number) { return std::string_view(reinterpret_cast<const char*>(&number), sizeof(number)); };
	return std::visit(bytes, value);
}

std::optional<PreferenceValue> ToValue(int type, std::string bytes)
{
	auto toNumber = [&](auto number) -> std::optional<PreferenceValue> {
		if (bytes.size() != sizeof(number))
			return std::nullopt;
		std::memcpy(&number, bytes.data(), sizeof(number));
		return number;
	};
	switch (type)
	{
		case 0: return toNumber(int());
		case 1: return toNumber(float());
		case 2: return bytes;
		case 3: return toNumber(std::int64_t());
		default: return std::nullopt;
	}
}

// An encrypted value can't be moved under another key or be taken for another type.
std::string PlaceOf(std::string_view key, int type) { return std::to_string(type).append(key); }

// A new file on its way to the place of a damaged one. Once it bears this name it is whole and counts; whoever opens the
// folder next brings it there.
std::string SuccessorOf(const std::string& path) { return path + ".whole"; }

bool IsEmpty(const std::string& path)
{
	return !std::filesystem::exists(path) || (std::filesystem::is_regular_file(path) && std::filesystem::file_size(path) == 0);
}

// The path in the form behind which SQLite reads options.
std::string AsUri(const std::string& path)
{
	std::string uri = "file:";
	for (char letter : path)
		uri += letter == '%' ? "%25" : letter == '?' ? "%3f" : letter == '#' ? "%23" : std::string(1, letter);
	return uri;
}

} // namespace

class PreferencesFile::Statement
{
public:
	Statement(PreferencesFile& file, const char* sql) : _file(file)
	{
		file.Check(sqlite3_prepare_v2(file._database.get(), sql, -1, &_statement, nullptr));
	}
	Statement(const Statement&) = delete;
	~Statement() { sqlite3_finalize(_statement); }

	void Set(int place, int value) { sqlite3_bind_int(_statement, place, value); }

	// The bytes must stay until the step is done.
	void SetText(int place, std::string_view text)
	{
		sqlite3_bind_text(_statement, place, text.data(), text.size(), nullptr);
	}
	void SetBytes(int place, std::string_view bytes)
	{
		sqlite3_bind_blob64(_statement, place, bytes.data(), bytes.size(), nullptr);
	}

	// Starts the query again, for the rows behind this one.
	void Restart(std::int64_t row)
	{
		sqlite3_reset(_statement);
		sqlite3_bind_int64(_statement, 1, row);
	}

	// True while there is another row.
	bool Step()
	{
		int result = sqlite3_step(_statement);
		_file.Check(result);
		return result == SQLITE_ROW;
	}

	int Int(int column) { return sqlite3_column_int(_statement, column); }
	std::int64_t Int64(int column) { return sqlite3_column_int64(_statement, column); }
	std::string Bytes(int column)
	{
		auto* bytes = static_cast<const char*>(sqlite3_column_blob(_statement, column));
		return std::string(bytes, sqlite3_column_bytes(_statement, column));
	}

private:
	PreferencesFile& _file;
	sqlite3_stmt* _statement = nullptr;
};

PreferencesFile::PreferencesFile(std::string folder, Access access)
	: _folder(std::move(folder)), _cipher(_folder + "/preferences.key"), _database(nullptr, &sqlite3_close)
{
	for (const std::string& file : {_folder + "/preferences.key", _path, _path + "-wal", SuccessorOf(_path)})
		if (_obstacle = FindObstacle(file); !_obstacle.empty())
			return;
	_wasLost = _cipher.IsKept() && IsEmpty(_path) && IsEmpty(SuccessorOf(_path));
	bool isWritable = access == Access::Write;
	try
	{
		if (isWritable)
			OpenToWrite();
	}
	catch (const std::exception&) // full, read-only or damaged
	{
		isWritable = false;
	}
	try
	{
		if (!isWritable)
			OpenToRead(access);
		if (_database)
			ReadEntries();
	}
	catch (const std::exception& error)
	{
		NoteDamage(error);
	}
	if (!isWritable || !_damage.empty())
		_database.reset();
}

void PreferencesFile::OpenToWrite()
{
	std::filesystem::create_directories(_folder);
	if (std::filesystem::is_regular_file(SuccessorOf(_path)))
	{
		SetAside(_path);
		MoveInto(_path, SuccessorOf(_path));
	}
	MakePrivate(_path);
	const std::string log = _path + "-wal";
	if (std::filesystem::exists(log) && !std::filesystem::is_regular_file(log))
		SetAside(log); // or nobody could open the file itself
	if (std::filesystem::exists(log))
		MakePrivate(log);
	Open(_path, WriteAheadLog);
}

void PreferencesFile::OpenToRead(Access access)
{
	const std::string successor = SuccessorOf(_path);
	const std::string& path = std::filesystem::is_regular_file(successor) ? successor : _path;
	if (!std::filesystem::exists(path))
		return;
	if (!std::filesystem::is_regular_file(path)) // a pipe would keep its reader waiting for ever
		throw DamagedFileException(path + " is no file");
	sqlite3* database = nullptr;
	if (access == Access::Read)
	{
		const int result = sqlite3_open_v2(path.c_str(), &database, SQLITE_OPEN_READONLY, nullptr);
		_database.reset(database);
		sqlite3_busy_timeout(database, 5000);
		return Check(result);
	}
	// SQLite wants to write even to read, unless it is told that nobody changes the file. With a log it takes a mode
	// without locks, and memory in place of a shared file.
	const bool hasLog = std::filesystem::exists(path + "-wal");
	int result = hasLog ? sqlite3_open_v2(path.c_str(), &database, SQLITE_OPEN_READONLY, "unix-none")
		: sqlite3_open_v2((AsUri(path) + "?immutable=1").c_str(), &database, SQLITE_OPEN_READONLY | SQLITE_OPEN_URI, nullptr);
	_database.reset(database);
	Check(result);
	sqlite3_exec(database, "PRAGMA locking_mode = EXCLUSIVE", nullptr, nullptr, nullptr);
}

void PreferencesFile::Open(const std::string& path, const char* journal)
{
	_cipher.KeepKey();
	sqlite3* database = nullptr;
	int result = sqlite3_open_v2(path.c_str(), &database, SQLITE_OPEN_READWRITE, nullptr);
	_database.reset(database);
	try
	{
		Check(result);
		sqlite3_busy_timeout(database, 5000);
		for (const char* sql : {PageSize, journal, Table})
			Execute(sql);
	}
	catch (...)
	{
		_database.reset();
		throw;
	}
}

// Reads row by row, since a row that can't be read ends the query.
void PreferencesFile::ReadEntries()
{
	Statement next(*this, "SELECT IsEncrypted, Key, Type, Value, rowid FROM Entries WHERE rowid > ? "
		"ORDER BY rowid LIMIT 1");
	std::int64_t last = 0;
	for (int damagedRows = 0; damagedRows < 10'000;)
		try
		{
			next.Restart(last);
			if (!next.Step())
				break;
			const std::int64_t row = next.Int64(4);
			if (row <= last) // whoever went on from there would read the same rows for ever
				throw DamagedFileException("The preferences file " + _path + ": its rows are out of order");
			last = row;
			ReadEntry(next);
		}
		catch (const DamagedFileException& damage)
		{
			NoteDamage(damage);
			last = SaturatedAdd(last, 1);
			++damagedRows;
		}

	Statement check(*this, "PRAGMA integrity_check(1)");
	check.Step();
	if (std::string finding = check.Bytes(0); finding != "ok")
		throw DamagedFileException("The preferences file " + _path + ": " + finding);
}

void PreferencesFile::NoteDamage(const std::exception& damage)
{
	if (_damage.empty())
		_damage = damage.what();
}

void PreferencesFile::ReadEntry(Statement& row)
{
	const bool isEncrypted = row.Int(0);
	std::string key = row.Bytes(1);
	const int type = row.Int(2);
	std::optional<std::string> bytes = row.Bytes(3);
	if (isEncrypted)
		bytes = _cipher.Open(*bytes, PlaceOf(key, type));
	std::optional<PreferenceValue> value = bytes ? ToValue(type, std::move(*bytes)) : std::nullopt;
	if (value)
		_entries.push_back({isEncrypted, std::move(key), std::move(*value)});
	else if (_damage.empty())
		_damage = "The preferences file " + _path + ": " + key + " is damaged or was encrypted with another key";
}

void PreferencesFile::Execute(const char* sql)
{
	Check(sqlite3_exec(_database.get(), sql, nullptr, nullptr, nullptr));
}

void PreferencesFile::Check(int result) const
{
	if (result == SQLITE_OK || result == SQLITE_ROW || result == SQLITE_DONE)
		return;
	std::string message = "The preferences file " + _path + ": " + sqlite3_errmsg(_database.get());
	// SQLITE_TOOBIG: a length that nobody wrote. SQLITE_ERROR: other tables.
	if (result == SQLITE_CORRUPT || result == SQLITE_NOTADB || result == SQLITE_TOOBIG || result == SQLITE_ERROR)
		throw DamagedFileException(message);
	throw Exception(message);
}

void PreferencesFile::Write(const std::vector<Entry>& changes, const char* before)
{
	if (!_obstacle.empty())
		throw Exception(_obstacle);
	if (!_damage.empty())
		return Replace(changes);
	if (!_database)
		OpenToWrite();
	try
	{
		Put(changes, before);
	}
	catch (const std::exception&)
	{
		if (!_damage.empty())
			throw;
		// On a full disk the log can't grow. Once all of it stands in its place, its space can be used again.
		sqlite3_exec(_database.get(), "PRAGMA wal_checkpoint(RESTART)", nullptr, nullptr, nullptr);
		Put(changes, before);
	}
}

void PreferencesFile::Sync()
{
	sqlite3_file* log = nullptr;
	if (_database)
		Check(sqlite3_file_control(_database.get(), nullptr, SQLITE_FCNTL_JOURNAL_POINTER, &log));
	if (log && log->pMethods)
		Check(log->pMethods->xSync(log, SQLITE_SYNC_NORMAL));
}

void PreferencesFile::Replace(const std::vector<Entry>& entries)
{
	const std::string unfinished = _path + ".unfinished";
	std::filesystem::remove(unfinished); // of a run that was killed here
	MakePrivate(unfinished);
	Open(unfinished, "PRAGMA journal_mode = OFF");
	Put(entries);
	_database.reset();
	MoveInto(SuccessorOf(_path), unfinished);
	_damage.clear();
	OpenToWrite();
}

void PreferencesFile::Put(const std::vector<Entry>& changes, const char* before)
{
	Execute("BEGIN IMMEDIATE");
	try
	{
		Execute(before);
		for (const Entry& change : changes)
			Put(change);
		Execute("COMMIT");
	}
	catch (const std::exception& error)
	{
		sqlite3_exec(_database.get(), "ROLLBACK", nullptr, nullptr, nullptr); // SQLite may have done so already
		if (dynamic_cast<const DamagedFileException*>(&error))
		{
			_damage = error.what();
			_database.reset();
		}
		throw;
	}
}

void PreferencesFile::Put(const Entry& change)
{
	Statement statement(*this, change.Value
		? "INSERT INTO Entries VALUES(?, ?, ?, ?) ON CONFLICT DO UPDATE SET Type = excluded.Type, Value = excluded.Value"
		: "DELETE FROM Entries WHERE IsEncrypted = ? AND Key = ?");
	statement.Set(1, change.IsEncrypted);
	statement.SetText(2, change.Key);
	if (change.Value)
	{
		int type = static_cast<int>(change.Value->index());
		std::string_view bytes = BytesOf(*change.Value);
		if (change.IsEncrypted)
			bytes = _cipher.Seal(bytes, PlaceOf(change.Key, type));
		statement.Set(3, type);
		statement.SetBytes(4, bytes);
	}
	statement.Step();
}

} // namespace rooftop
