/*
 * Answers which scene is loaded and which one the present mission needs. The first is remembered
 * from the last finished load, the second is worked out anew on each call, so the two can differ
 * until the mission's scene has loaded.
 */
#include "game/flow/scenes/SceneService.h"

#include "base/events/SignalBus.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/missions/ISideMissions.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"

namespace rooftop {

void SceneService::Initialize()
{
	_load = _signals.Subscribe<SceneLoadFinishedSignal>(
		[this](const SceneLoadFinishedSignal& signal) { _current = SceneId(signal.SceneName); });
}

SceneId SceneService::CurrentMissionSceneId() const
{
	return _game.Get().MissionChainState->IsSideMissionChainActive ? _sideMissions.DefaultScene()
	                                                                : _campaign.GetSceneId(_levels.CurrentLevel());
}

} // namespace rooftop
