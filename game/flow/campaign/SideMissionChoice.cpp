#include "game/flow/campaign/SideMissionChoice.h"

#include "game/missions/ISideMissionProvider.h"
#include "game/missions/ISideMissions.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "ui/battle/SideMissionSelectionViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

bool SideMissionChoice::IsOn() const { return _game.Get().MissionChainState->IsSideMissionChainActive; }
void SideMissionChoice::Offer() { _windows.GetPopup<SideMissionSelectionViewModel>(true)->TryShow.Execute(); }
void SideMissionChoice::Forget() { _progress.Get().ResetCurrentChainId(); }

Flow<> SideMissionChoice::StartMission()
{
	if (_available.CurrentSideMission())
	{
		co_await _missions.StartMission(_progress.Get().CurrentChainId());
		co_return;
	}
	Forget();
	Offer();
}

} // namespace rooftop
