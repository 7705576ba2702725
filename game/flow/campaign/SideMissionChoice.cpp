/*
 * Offers side missions in a popup and starts the one picked, for as long as the chain flag in the
 * game state is set. The class keeps no state of its own: the flag, the picked id and the popup
 * belong to the services that it refers to. TryStartMission falls back to TryOffer when the pick
 * can't be played, and TryOffer falls back to End when there are no cards.
 */
#include "game/flow/campaign/SideMissionChoice.h"

#include "game/missions/ISideMissionProvider.h"
#include "game/missions/ISideMissions.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "ui/battle/missions/SideMissionSelectionViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

bool SideMissionChoice::IsOn() const { return _game.Get().MissionChainState->IsSideMissionChainActive; }
void SideMissionChoice::Forget() { _progress.Get().ResetCurrentChainId(); }

void SideMissionChoice::End()
{
	Withdraw();
	*_game.Get().MissionChainState = {};
	_game.Save();
}

bool SideMissionChoice::TryOffer()
{
	const auto cards = _windows.GetPopup<SideMissionSelectionViewModel>(true);
	cards->TryShow.Execute();
	// The cards are read only after TryShow has run. End clears the flag, so the answer below is
	// then false.
	if (cards->Items.IsEmpty())
		End();
	return IsOn();
}

void SideMissionChoice::Withdraw() { _windows.GetPopup<SideMissionSelectionViewModel>(true)->Hide.Execute(); }

Flow<bool> SideMissionChoice::TryStartMission()
{
	Withdraw();
	if (!IsOn())
		co_return false;
	if (!_available.CurrentSideMission())
	{
		Forget();
		co_return TryOffer();
	}
	co_await _missions.StartMission(_progress.Get().CurrentChainId());
	co_return true;
}

} // namespace rooftop
