/*
 * Declares the cheat page that ties the snapshots to the mediator which saves and restores them;
 * it keeps no state of its own, and both must outlive it.
 */
#pragma once

#include "app/testing/ICheatOptions.h"

#include <string>

namespace rooftop {

class GameSnapshotMediator;
class GameSnapshotsProvider;

class GameSnapshotsCheatOptions final : public ICheatOptions
{
public:
	GameSnapshotsCheatOptions(GameSnapshotsProvider& snapshots, GameSnapshotMediator& mediator)
		: _snapshots(snapshots), _mediator(mediator) {}

	void ListOptions(DebugOptions& options) override;

private:
	void SwitchRecording();
	void LoadSnapshot(const std::string& key);

	GameSnapshotsProvider& _snapshots;
	GameSnapshotMediator& _mediator;
};

} // namespace rooftop
