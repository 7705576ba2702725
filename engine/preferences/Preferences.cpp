#include "engine/preferences/Preferences.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "base/maths/Saturate.h"
#include "engine/frame/FrameLoop.h"
#include "engine/preferences/FolderLock.h"
#include "engine/preferences/PreferencesFile.h"

#include <algorithm>
#include <csignal>
#include <filesystem>
#include <future>
#include <limits>

namespace rooftop {

namespace {

using Entry = PreferencesFile::Entry;

constexpr std::string_view SessionCountKey = "SessionCount";
constexpr std::string_view WriteCountKey = "WriteCount"; // tells whether the file or its copy is newer
constexpr float SecondsBetweenTries = 5;

// It is encrypted, so that a damaged one can be told from a smaller one. In older games it wasn't.
int CountWrites(const std::vector<Entry>& entries, int missing)
{
	const auto count = std::ranges::find(entries, WriteCountKey, &Entry::Key);
	const int* value = count == entries.end() ? nullptr : std::get_if<int>(&*count->Value);
	return value ? *value : missing;
}

} // namespace

// Writes in a thread of its own: a long text takes some milliseconds, which no frame has.
struct Preferences::Disk
{
	explicit Disk(const std::string& folder) : Lock(folder), File(folder, Access()), CopyFolder(folder + "/copy") {}

	void Write(bool mustSurvivePowerCut)
	{
		const std::vector<Entry> changes = std::move(Changes);
		if (!changes.empty())
			File.Write(changes);
		if (mustSurvivePowerCut)
			File.Sync();
		if (const std::vector<Entry> copy = std::move(Copy); !copy.empty())
			TryOnCopy([&](PreferencesFile& file) { file.WriteAll(copy); });
	}

	std::vector<Entry> ReadCopy()
	{
		std::vector<Entry> entries;
		if (std::filesystem::exists(CopyFolder))
			TryOnCopy([&](PreferencesFile& file) { entries = file.TakeEntries(); });
		return entries;
	}

	// Whatever is wrong with the copy doesn't keep anybody from what is saved.
	void TryOnCopy(auto work)
	{
		try
		{
			PreferencesFile file(CopyFolder, Access());
			if (!file.Obstacle().empty())
				throw Exception(file.Obstacle());
			work(file);
		}
		catch (const std::exception& exception)
		{
			CopyProblem = exception.what();
		}
	}

	PreferencesFile::Access Access() const
	{
		return Lock.IsTaken() ? PreferencesFile::Access::Read : PreferencesFile::Access::Write;
	}

	FolderLock Lock;
	PreferencesFile File;
	const std::string CopyFolder; // with a key of its own
	std::string CopyProblem;
	std::vector<Entry> Changes; // of the next write
	std::vector<Entry> Copy;    // all there is, if a copy is due
	std::future<void> Writing;
};

Preferences& Preferences::Current() { return Context::Current().Get<Preferences>(); }

Preferences::Preferences() = default;

Preferences::~Preferences()
{
	if (_isDeletedAtEnd)
		DeleteAll();
	Flush();
}

void Preferences::Open(const std::string& folder)
{
	if (_disk || !Plain._changed.empty() || !Encrypted._changed.empty())
		throw InvalidOperationException("The preferences must be opened once, before anything is set.");
	std::signal(SIGXFSZ, SIG_IGN); // where files may only grow so far, the write fails, not the game
	try
	{
		Read(folder);
	}
	catch (const std::exception& exception)
	{
		_isLocked = true;
		_disk.reset();
		Log::Current().Write(LogType::Error, std::string("Nothing will be saved in this run. ") + exception.what(), folder);
	}
	_sessionCount = SaturatedAdd(Plain.GetInt(SessionCountKey), 1);
	Plain.SetInt(SessionCountKey, _sessionCount);
	if (!_disk)
		return;
	if (_disk->Lock.IsTaken())
	{
		_isGuest = true;
		_disk.reset();
		Log::Current().Write(LogType::Warning, "Another game is being played here. Nothing will be saved in this run.", folder);
		return;
	}
	FrameLoop::Current().Add(FramePhase::Destruction, [] { Current().WriteWhileFramesGoOn(); });
}

void Preferences::Read(const std::string& folder)
{
	_disk = std::make_unique<Disk>(folder);
	std::vector<Entry> entries = _disk->File.TakeEntries();
	std::vector<Entry> copy = _disk->ReadCopy();
	const std::string& damage = _disk->File.Damage();
	const std::string& obstacle = _disk->File.Obstacle();

	// Where the log of the file is damaged, SQLite leaves out what follows without a word.
	constexpr int Newest = std::numeric_limits<int>::max();
	const bool isOutdated = entries.empty() ? !copy.empty()
		: CountWrites(entries, damage.empty() ? 0 : Newest) < CountWrites(copy, 0);
	std::string loss;
	if (!damage.empty())
		loss = damage + ". The file will be kept beside a new one, with all that can still be read; the rest comes from the last copy.";
	else if (isOutdated && obstacle.empty())
		loss = "The preferences file lacks what was written last. The game goes on from the last copy, which is newer.";
	else if (entries.empty() && _disk->File.WasLost() && _disk->CopyProblem.empty())
		loss = "The preferences file is missing or empty, and there is no copy. A new game begins.";
	if (!loss.empty() && !_disk->Lock.IsTaken()) // a guest may see a file that another game is just making
		Log::Current().Write(LogType::Error, loss, folder);
	const bool isWhole = damage.empty() && !entries.empty() && !isOutdated;
	if (isOutdated)
		std::swap(entries, copy);
	if (!isWhole)
		std::ranges::move(copy, std::back_inserter(entries));

	for (Entry& entry : entries) // of two with one key the first stays
	{
		if (!entry.IsEncrypted && entry.Key == WriteCountKey) // of an older game
		{
			Plain._changed.insert(entry.Key);
			entry.IsEncrypted = true;
		}
		PreferenceEntries& kind = entry.IsEncrypted ? Encrypted : Plain;
		if (!isWhole)
			kind._changed.insert(entry.Key);
		kind._values.emplace(std::move(entry.Key), std::move(*entry.Value));
	}

	// What can't be opened now may be whole, so nothing may take its place.
	if (const std::string& closed = obstacle.empty() && !isWhole ? _disk->CopyProblem : obstacle; !closed.empty())
		throw Exception(closed);
}

PreferenceEntries Preferences::ReadCopy() const
{
	PreferenceEntries copy;
	for (Entry& entry : _disk ? _disk->ReadCopy() : std::vector<Entry>())
		if (entry.IsEncrypted)
			copy._values.emplace(std::move(entry.Key), std::move(*entry.Value));
	return copy;
}

void Preferences::DeleteAll()
{
	EndWrite();
	Plain = Encrypted = PreferenceEntries();
	_isCopyDue = false;
	try
	{
		if (!_disk)
			return;
		DeleteCopy();
		_disk->File.WriteAll({});
	}
	catch (const std::exception& exception)
	{
		Log::Current().Write(LogType::Error, std::string("The preferences were not deleted. ") + exception.what());
	}
}

// The folder may hold what others keep there.
void Preferences::DeleteCopy()
{
	if (!std::filesystem::exists(_disk->CopyFolder))
		return;
	for (const auto& file : std::filesystem::directory_iterator(_disk->CopyFolder))
		if (file.path().filename().string().starts_with("preferences."))
			std::filesystem::remove_all(file.path());
	std::error_code isNotEmpty;
	std::filesystem::remove(_disk->CopyFolder, isNotEmpty);
}

void Preferences::Flush()
{
	EndWrite();
	BeginWrite(true);
	EndWrite();
}

void Preferences::WriteWhileFramesGoOn()
{
	if (_disk->Writing.valid() && _disk->Writing.wait_for(std::chrono::seconds(0)) == std::future_status::timeout)
		return;
	EndWrite();
	_secondsToNextTry -= FrameLoop::Current().Time().UnscaledDeltaTime();
	if (IsWriteDue())
		BeginWrite(false);
}

bool Preferences::IsWriteDue() const
{
	if (_isFailing)
		return _secondsToNextTry <= 0;
	return _isCopyDue || !Plain._changed.empty() || !Encrypted._changed.empty();
}

void Preferences::BeginWrite(bool mustSurvivePowerCut)
{
	if (!_disk)
		return;
	if (!Plain._changed.empty() || !Encrypted._changed.empty())
		Encrypted.SetInt(WriteCountKey, SaturatedAdd(Encrypted.GetInt(WriteCountKey), 1));
	std::vector<Entry>& changes = _disk->Changes;
	for (PreferenceEntries* entries : {&Plain, &Encrypted})
	{
		const bool isEncrypted = entries == &Encrypted;
		entries->_inWrite.merge(entries->_changed); // beside those that failed
		entries->_changed.clear();
		for (const std::string& key : entries->_inWrite)
		{
			auto found = entries->_values.find(key);
			changes.push_back({isEncrypted, key, std::nullopt});
			if (found != entries->_values.end())
				changes.back().Value = found->second;
		}
		if (_isCopyDue)
			for (const auto& [key, value] : entries->_values)
				_disk->Copy.push_back({isEncrypted, key, value});
	}
	_isCopyDue = false;
	// Where no thread can be started, it is deferred: `EndWrite` does it.
	_disk->Writing = std::async(std::launch::async | std::launch::deferred,
		[this, mustSurvivePowerCut] { _disk->Write(mustSurvivePowerCut); });
}

void Preferences::EndWrite()
{
	if (!_disk || !_disk->Writing.valid())
		return;
	_disk->Writing.wait();
	if (std::string problem = std::exchange(_disk->CopyProblem, {}); !problem.empty())
		Log::Current().Write(LogType::Error, "The copy of the preferences can't be used. " + problem);
	try
	{
		_disk->Writing.get();
		Plain._inWrite.clear();
		Encrypted._inWrite.clear();
		_isFailing = false;
	}
	catch (const std::exception& exception)
	{
		if (!_isFailing)
			Log::Current().Write(LogType::Error, std::string("The preferences were not saved. ") + exception.what());
		_isFailing = true;
		_isCopyDue |= !std::exchange(_disk->Copy, {}).empty();
		_secondsToNextTry = SecondsBetweenTries;
		if (!_disk->File.Damage().empty()) // its successor needs all of them
			for (PreferenceEntries* entries : {&Plain, &Encrypted})
				for (const auto& [key, _] : entries->_values)
					entries->_changed.insert(key);
	}
}

} // namespace rooftop
