/*
 * Records a fight as one flow: take the game with a new seed, begin the mission with it, collect
 * input until _isRecording turns false, then save both together.
 */
#include "app/testing/snapshots/SnapshotRecorder.h"

#include "app/testing/snapshots/GameSnapshotIO.h"
#include "app/testing/snapshots/GameSnapshotLoader.h"
#include "app/testing/snapshots/InputRecorder.h"
#include "app/testing/snapshots/MissionRerun.h"
#include "base/Errors.h"
#include "engine/flow/Waits.h"
#include "studio/DevLogs.h"

namespace rooftop {

void SnapshotRecorder::StartRecording()
{
	// The flow is still pending after StopRecording until the snapshot is saved, so a new
	// recording can't overwrite it.
	if (_recording.IsPending())
		return DevLogs::LogWarning("A fight is being recorded already.");
	_isRecording = true;
	_recording = _flows.Start(Record());
}

void SnapshotRecorder::StopRecording()
{
	if (std::exchange(_isRecording, false) && _mission.IsBeginning())
		_mission.End(); // there is nothing to keep yet
}

GameSnapshot SnapshotRecorder::CurrentSnapshot() const
{
	GameSnapshot snapshot = _currentSnapshot;
	snapshot.InputActions = _input.RecordedActions();
	return snapshot;
}

Flow<> SnapshotRecorder::Record()
{
	try
	{
		co_await RecordMission();
	}
	catch (const CancelledException&)
	{
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
	}
	_isRecording = false;
}

Flow<> SnapshotRecorder::RecordMission()
{
	_currentSnapshot = _loader.DownloadWithNewSeed();
	co_await _mission.Begin(_currentSnapshot);
	_input.Start();
	co_await UpdatesUntil([this] { return !_isRecording; });
	// Stopped before saving, since that may add the closing touch entry.
	_input.Stop();
	GameSnapshotIO().Save(CurrentSnapshot());
}

} // namespace rooftop
