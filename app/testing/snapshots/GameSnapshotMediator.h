#pragma once

#include "app/testing/snapshots/GameSnapshot.h"

namespace rooftop {

class GameSnapshotLoader;
class IActiveEnemyProvider;
class IDebugOptionsPanel;
class IPlayerProvider;
class MissionRerun;
class ReplayService;
class SnapshotRecorder;

// What testers can do with snapshots.
class GameSnapshotMediator
{
public:
	GameSnapshotMediator(GameSnapshotLoader& loader, const MissionRerun& mission, SnapshotRecorder& recorder, ReplayService& replay,
		const IPlayerProvider& players, const IActiveEnemyProvider& enemies, IDebugOptionsPanel& panel)
		: _loader(loader), _mission(mission), _recorder(recorder), _replay(replay), _players(players), _enemies(enemies),
		  _panel(panel) {}

	bool IsRecording() const;

	// Begins the mission anew with that game, and does what was recorded. The game that was played until now becomes a snapshot,
	// which leads back to it. Not while a fight is being recorded, nor in an arena.
	void SetState(GameSnapshot snapshot);

	// Saves the game as it is now. From then on chance follows a new seed, but for what is being recorded or replayed.
	void SaveSnapshot();

	// Saves a snapshot with everybody who is there and what he does. During a recording it also holds what is recorded so far.
	void SaveCurrentGameState();

	void StartRecording();
	void StopRecording();

private:
	GameSnapshotLoader& _loader;
	const MissionRerun& _mission;
	SnapshotRecorder& _recorder;
	ReplayService& _replay;
	const IPlayerProvider& _players;
	const IActiveEnemyProvider& _enemies;
	IDebugOptionsPanel& _panel;
};

} // namespace rooftop
