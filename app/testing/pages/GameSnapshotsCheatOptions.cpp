/*
 * Saves, lists and loads game snapshots and switches recording. The mediator works on the state
 * while the provider keeps the keys, and Refresh() follows each change so that the list keeps up.
 * Each key known when the options are listed gets a load button.
 */
#include "app/testing/pages/GameSnapshotsCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/snapshots/GameSnapshotMediator.h"
#include "app/testing/snapshots/GameSnapshotsProvider.h"

namespace rooftop {

void GameSnapshotsCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Y Snapshot", 14);
	options.Action("Save Snapshot", [this] {
		_mediator.SaveSnapshot();
		_snapshots.Refresh();
	});
	options.Action("Save whole state", [this] {
		_mediator.SaveCurrentGameState();
		_snapshots.Refresh();
	});
	options.Action("Refresh", [this] { _snapshots.Refresh(); });
	// The label is settled when the options are listed, but SwitchRecording() asks again when
	// pressed.
	options.Action(_mediator.IsRecording() ? "Stop Recording" : "Start Recording", [this] { SwitchRecording(); });
	for (const std::string& key : _snapshots.Keys())
		options.Action(key, [this, key] { LoadSnapshot(key); });
}

void GameSnapshotsCheatOptions::SwitchRecording()
{
	if (_mediator.IsRecording())
		_mediator.StopRecording();
	else
		_mediator.StartRecording();
	_snapshots.Refresh();
}

void GameSnapshotsCheatOptions::LoadSnapshot(const std::string& key)
{
	// If the key has no snapshot, the state stays as it is and only the list is refreshed.
	if (std::optional<GameSnapshot> snapshot = _snapshots.Get(key))
		_mediator.SetState(std::move(*snapshot));
	_snapshots.Refresh();
}

} // namespace rooftop
