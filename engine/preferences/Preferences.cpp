#include "engine/preferences/Preferences.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "engine/frame/FrameLoop.h"
#include "engine/preferences/PreferencesFile.h"

#include <filesystem>

namespace rooftop {

namespace {
constexpr std::string_view SessionCountKey = "SessionCount";
}

Preferences& Preferences::Current() { return Context::Current().Get<Preferences>(); }

Preferences::Preferences() = default;

Preferences::~Preferences() { Flush(); }

void Preferences::Open(const std::string& folder)
{
	if (_file || !Plain._changed.empty() || !Encrypted._changed.empty())
		throw InvalidOperationException("The preferences must be opened once, before anything is set.");
	try
	{
		std::filesystem::create_directories(folder);
		_file = std::make_unique<PreferencesFile>(folder);
	}
	catch (const std::exception& exception)
	{
		Log::Current().Write(LogType::Error, std::string("Nothing will be saved in this run. ") + exception.what(), folder);
		return;
	}
	for (PreferencesFile::Entry& entry : _file->TakeEntries())
		(entry.IsEncrypted ? Encrypted : Plain)._values.emplace(std::move(entry.Key), std::move(*entry.Value));

	_sessionCount = Plain.GetInt(SessionCountKey) + 1;
	Plain.SetInt(SessionCountKey, _sessionCount);
	FrameLoop::Current().Add(FramePhase::Destruction, [] { Current().WriteWhileFramesGoOn(); });
}

void Preferences::DeleteAll()
{
	EndWrite();
	Plain = Encrypted = PreferenceEntries();
	try
	{
		if (_file)
			_file->DeleteAll();
	}
	catch (const std::exception& exception)
	{
		Log::Current().Write(LogType::Error, std::string("The preferences were not deleted. ") + exception.what());
	}
}

void Preferences::Flush()
{
	EndWrite();
	BeginWrite();
	EndWrite();
}

void Preferences::WriteWhileFramesGoOn()
{
	if (!_file || _file->IsWriting())
		return;
	EndWrite();
	if (!Plain._changed.empty() || !Encrypted._changed.empty())
		BeginWrite();
}

void Preferences::BeginWrite()
{
	if (!_file)
		return;
	std::vector<PreferencesFile::Entry> changes;
	for (PreferenceEntries* entries : {&Plain, &Encrypted})
	{
		entries->_inWrite.merge(entries->_changed); // beside those that failed
		entries->_changed.clear();
		for (const std::string& key : entries->_inWrite)
		{
			auto found = entries->_values.find(key);
			changes.push_back({entries == &Encrypted, key, std::nullopt});
			if (found != entries->_values.end())
				changes.back().Value = found->second;
		}
	}
	if (!changes.empty())
		_file->BeginWrite(std::move(changes));
}

void Preferences::EndWrite()
{
	if (!_file)
		return;
	try
	{
		if (!_file->EndWrite())
			return;
		Plain._inWrite.clear();
		Encrypted._inWrite.clear();
	}
	catch (const std::exception& exception)
	{
		Log::Current().Write(LogType::Error, std::string("The preferences were not saved. ") + exception.what());
	}
}

} // namespace rooftop
