#pragma once

#include "app/testing/snapshots/GameSnapshot.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class GameSnapshotLoader;
class InputRecorder;
class MissionRerun;

// Begins the mission anew and keeps, with the game of that moment, all that the player does until he stops the recording.
class SnapshotRecorder
{
public:
	SnapshotRecorder(GameSnapshotLoader& loader, MissionRerun& mission, InputRecorder& input)
		: _loader(loader), _mission(mission), _input(input) {}

	bool IsRecording() const { return _isRecording; }
	void StartRecording(); // unless the last one isn't kept yet
	void StopRecording();

	GameSnapshot CurrentSnapshot() const; // with what was recorded so far

private:
	Flow<> Record();
	Flow<> RecordMission();

	GameSnapshotLoader& _loader;
	MissionRerun& _mission;
	InputRecorder& _input;
	GameSnapshot _currentSnapshot;
	bool _isRecording = false;
	Task<> _recording;
	Flows _flows;
};

} // namespace rooftop
