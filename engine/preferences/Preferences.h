#pragma once

#include "engine/preferences/PreferenceEntries.h"

#include <memory>
#include <string>

namespace rooftop {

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

	// Takes over what earlier runs left in this folder. Call it once, before anything is set. What is damaged or lost there
	// comes from the last copy. While nothing can be written (the disk is full, the folder read-only), the game goes on, and
	// is saved as soon as that works again. Never saved is a game that finds another one in its folder, or files that can't
	// be opened now and may be whole. The log tells.
	void Open(const std::string& folder);

	// Whether they outlive the run, as far as the last attempt to write tells.
	bool IsKept() const { return _disk && !_isFailing; }

	// Whether another game is saved in the folder, so that this one never is.
	bool IsGuest() const { return _isGuest; }

	// Whether the files of earlier runs are there, but can't be opened, so that this run is never saved. The next one may be.
	bool IsLocked() const { return _isLocked; }

	// How often the game was started since its installation, this run included.
	int SessionCount() const { return _sessionCount; }
	bool IsFirstRun() const { return _sessionCount == 1; }

	// Keeps everything once more, as it stands at the end of this frame, in place of the last copy.
	void KeepCopy() { _isCopyDue = true; }

	// The encrypted entries of the last copy, for those who find that they can't use what is here.
	PreferenceEntries ReadCopy() const;

	// Deletes every entry of both kinds, the count of sessions and the copy: the next run is a first one.
	void DeleteAll();

	// Deletes everything once the run has ended, together with what is still saved until then.
	void DeleteAllAtEnd() { _isDeletedAtEnd = true; }

	// Waits until everything is on the disk, where it survives a power cut; call it when the game is put aside, since
	// phones end such programs without a word. If it fails, the log tells why, the file holds what it held, and the
	// changes are tried again soon.
	void Flush();

private:
	struct Disk;

	void Read(const std::string& folder);
	void WriteWhileFramesGoOn();
	bool IsWriteDue() const;
	void DeleteCopy();
	void BeginWrite(bool mustSurvivePowerCut);
	void EndWrite();

	std::unique_ptr<Disk> _disk;
	int _sessionCount = 1;
	bool _isCopyDue = false;
	bool _isDeletedAtEnd = false;
	bool _isFailing = false;
	bool _isGuest = false;
	bool _isLocked = false;
	float _secondsToNextTry = 0;
};

} // namespace rooftop
