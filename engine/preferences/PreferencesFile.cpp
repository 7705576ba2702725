#include "engine/preferences/PreferencesFile.h"

#include "base/Errors.h"
#include "base/Log.h"
#include "engine/preferences/SetAside.h"

#include <cstring>
#include <sqlite3.h>

namespace rooftop {

namespace {

// Larger pages than usual: the saved game alone fills 130 KB to 1 MB and is written as a whole.
constexpr const char* Setup =
	"PRAGMA page_size = 16384;"
	"PRAGMA journal_mode = WAL;"
	"PRAGMA synchronous = NORMAL;"
	"PRAGMA wal_autocheckpoint = 256;" // 4 MB
	"CREATE TABLE IF NOT EXISTS Entries("
	"IsEncrypted INTEGER, Key TEXT, Type INTEGER, Value BLOB, PRIMARY KEY(IsEncrypted, Key))";

class DamagedFileException : public Exception
{
public:
	using Exception::Exception;
};

// The value's own memory.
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

	// True while there is another row.
	bool Step()
	{
		int result = sqlite3_step(_statement);
		_file.Check(result);
		return result == SQLITE_ROW;
	}

	int Int(int column) { return sqlite3_column_int(_statement, column); }
	std::string Bytes(int column)
	{
		auto* bytes = static_cast<const char*>(sqlite3_column_blob(_statement, column));
		return std::string(bytes, sqlite3_column_bytes(_statement, column));
	}

private:
	PreferencesFile& _file;
	sqlite3_stmt* _statement = nullptr;
};

PreferencesFile::PreferencesFile(const std::string& folder)
	: _path(folder + "/preferences.db"), _cipher(folder + "/preferences.key"), _database(nullptr, &sqlite3_close)
{
	try
	{
		Open();
		ReadEntries();
	}
	catch (const DamagedFileException& damage)
	{
		_database.reset();
		Log::Current().Write(LogType::Error, std::string(damage.what()) + ". It was kept as " + SetAside(_path));
		Open();
		Write(_entries);
	}
}

void PreferencesFile::Open()
{
	sqlite3* database = nullptr;
	int result = sqlite3_open(_path.c_str(), &database);
	_database.reset(database);
	Check(result);
	sqlite3_busy_timeout(database, 1000);
	Execute(Setup);
}

void PreferencesFile::ReadEntries()
{
	Statement entries(*this, "SELECT IsEncrypted, Key, Type, Value FROM Entries");
	while (entries.Step())
	{
		bool isEncrypted = entries.Int(0);
		std::string key = entries.Bytes(1);
		int type = entries.Int(2);
		std::optional<std::string> bytes = entries.Bytes(3);
		if (isEncrypted)
			bytes = _cipher.Open(*bytes, PlaceOf(key, type));
		std::optional<PreferenceValue> value = bytes ? ToValue(type, std::move(*bytes)) : std::nullopt;
		if (value)
			_entries.push_back({isEncrypted, std::move(key), std::move(*value)});
		else
			Log::Current().Write(LogType::Error, "The preference is damaged or was encrypted with another key. "
				"It counts as missing.", key);
	}

	Statement check(*this, "PRAGMA integrity_check(1)");
	check.Step();
	if (std::string finding = check.Bytes(0); finding != "ok")
		throw DamagedFileException("The preferences file " + _path + ": " + finding);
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
	if (result == SQLITE_CORRUPT || result == SQLITE_NOTADB || result == SQLITE_ERROR) // the last one: other tables
		throw DamagedFileException(message);
	throw Exception(message);
}

void PreferencesFile::BeginWrite(std::vector<Entry> changes)
{
	_write = std::async(std::launch::async, [this, changes = std::move(changes)] { Write(changes); });
}

bool PreferencesFile::IsWriting() const
{
	return _write.valid() && _write.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

bool PreferencesFile::EndWrite()
{
	if (!_write.valid())
		return false;
	_write.get();
	return true;
}

void PreferencesFile::Write(const std::vector<Entry>& changes)
{
	Execute("BEGIN IMMEDIATE");
	try
	{
		for (const Entry& change : changes)
			Put(change);
		Execute("COMMIT");
	}
	catch (...)
	{
		sqlite3_exec(_database.get(), "ROLLBACK", nullptr, nullptr, nullptr); // SQLite may have done so already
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
