#pragma once

#include "app/testing/snapshots/GameSnapshot.h"

namespace rooftop {

class GameSnapshotLoader;
class IActiveEnemyProvider;
class IDebugOptionsPanel;
class IPlayerProvider;
class ReplayService;
class SnapshotRecorder;

// What testers can do with snapshots.
class GameSnapshotMediator
{
public:
	GameSnapshotMediator(GameSnapshotLoader& loader, SnapshotRecorder& recorder, ReplayService& replay,
		const IPlayerProvider& players, const IActiveEnemyProvider& enemies, IDebugOptionsPanel& panel)
		: _loader(loader), _recorder(recorder), _replay(replay), _players(players), _enemies(enemies), _panel(panel) {}

	bool IsRecording() const;

	// Begins the mission anew with that game, and does what was recorded. Not while a fight is being recorded.
	void SetState(GameSnapshot snapshot);

	// Saves the game as it is now. From then on chance follows a new seed.
	void SaveSnapshot();

	// Saves a snapshot with everybody who is there and what he does. During a recording it also holds what is recorded so far.
	void SaveCurrentGameState();

	void StartRecording();
	void StopRecording();

private:
	GameSnapshotLoader& _loader;
	SnapshotRecorder& _recorder;
	ReplayService& _replay;
	const IPlayerProvider& _players;
	const IActiveEnemyProvider& _enemies;
	IDebugOptionsPanel& _panel;
};

} // namespace rooftop
