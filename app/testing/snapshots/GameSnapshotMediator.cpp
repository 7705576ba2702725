/*
 * Turns a tester's commands into calls on the loader, the recorder and the replay, and saves what
 * they yield as files. SetState and StartRecording first make sure that the mission can begin
 * anew, and hide the panel last.
 */
#include "app/testing/snapshots/GameSnapshotMediator.h"

#include "app/testing/IDebugOptionsPanel.h"
#include "app/testing/snapshots/GameSnapshotIO.h"
#include "app/testing/snapshots/GameSnapshotLoader.h"
#include "app/testing/snapshots/MissionRerun.h"
#include "app/testing/snapshots/ReplayService.h"
#include "app/testing/snapshots/SnapshotRecorder.h"
#include "base/records/Json.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/units/DebugInfo.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

bool GameSnapshotMediator::IsRecording() const { return _recorder.IsRecording(); }

void GameSnapshotMediator::SetState(GameSnapshot snapshot)
{
	if (IsRecording())
		return;
	// Both checks throw before anything has changed: no file is written, no replay starts and the
	// panel stays open.
	_mission.CheckIsPossible();
	_loader.Check(snapshot);
	if (const GameSnapshotIO snapshots; snapshots.CanSave())
		snapshots.Save(_loader.Download());
	_replay.Play(std::move(snapshot));
	_panel.Hide();
}

void GameSnapshotMediator::SaveSnapshot()
{
	// In a rerun chance is seeded from the current seed in each frame, so a new one would break
	// the repetition. The old seed stays then.
	GameSnapshotIO().Save(_mission.IsOn() ? _loader.Download() : _loader.DownloadWithNewSeed());
}

void GameSnapshotMediator::SaveCurrentGameState()
{
	GameSnapshot snapshot = IsRecording() ? _recorder.CurrentSnapshot() : _loader.Download();
	if (const IUnit* player = _players.Player())
		snapshot.PlayerState = WriteDocument(player->GetInfo());
	for (const Ref<IEnemyController>& enemy : _enemies.ActiveEnemy())
		if (enemy)
			snapshot.EnemyState.push_back(WriteDocument(enemy->Unit().GetInfo()));
	GameSnapshotIO().Save(snapshot);
}

void GameSnapshotMediator::StartRecording()
{
	_mission.CheckIsPossible();
	_replay.Stop();
	_recorder.StartRecording();
	_panel.Hide();
}

void GameSnapshotMediator::StopRecording() { _recorder.StopRecording(); }

} // namespace rooftop
