#pragma once

#include "engine/preferences/PreferenceEntries.h"

#include <memory>
#include <string>

namespace rooftop {

class PreferencesFile;

// Small values that outlive the run: settings, timers, and the saved game as one long text.
//
//     bool isVibrating = Preferences::Current().Encrypted.GetBool("Vibro", true);
//
// All of them are in memory. The changes of a frame are written together, all or none, while frames go on; the end of
// the game waits for them. Without a call of `Open`, as in most tests, they last as long as their context.
class Preferences
{
public:
	static Preferences& Current();

	Preferences();
	~Preferences();
	Preferences(const Preferences&) = delete;

	// The same key may stand in both; they are two entries.
	PreferenceEntries Plain;
	PreferenceEntries Encrypted;

	// Takes over what earlier runs left in this folder. Call it once, before anything is set. If the file can't be
	// used, the log tells why, the file stays as it is and the game goes on as on its first run.
	void Open(const std::string& folder);

	// Whether they outlive the run.
	bool IsKept() const { return _file != nullptr; }

	// How often the game was started since its installation, this run included.
	int SessionCount() const { return _sessionCount; }
	bool IsFirstRun() const { return _sessionCount == 1; }

	// Every entry of both kinds, the count of sessions too: the next run is a first one.
	void DeleteAll();

	// Waits until everything is on the disk; call it when the game is put aside, since phones end such programs without a
	// word. If it fails, the log tells why, the file holds what it held, and the changes are tried again with the next ones.
	void Flush();

private:
	void BeginWrite();
	void EndWrite();
	void WriteWhileFramesGoOn();

	std::unique_ptr<PreferencesFile> _file;
	int _sessionCount = 1;
};

} // namespace rooftop
