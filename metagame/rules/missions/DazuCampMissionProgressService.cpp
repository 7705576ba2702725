/*
 * Records completed camps by index in the game state, and passes each reward to the cash analytics
 * and then to the content service.
 */
#include "metagame/rules/missions/DazuCampMissionProgressService.h"

#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/state/DazuCampProgressState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

// Answers a reference into the state, not a copy, so a caller who needs a lasting snapshot has to
// copy the list.
const List<int>& DazuCampMissionProgressService::CompletedMissions() const
{
	return _storage.Get().DazuCampProgress->CompletedMissions;
}

// The index is added without a search for it first.
void DazuCampMissionProgressService::CompleteMission(int missionIndex, const Contents& reward)
{
	_storage.Get().DazuCampProgress->CompletedMissions.Add(missionIndex);
	_cashFlow.EarnedFromDazuCampComplete(reward);
	_contents.ApplyContent(reward);
}

void DazuCampMissionProgressService::RestoreAllMissions()
{
	_storage.Get().DazuCampProgress->CompletedMissions.Clear();
	_storage.Save();
}

} // namespace rooftop
