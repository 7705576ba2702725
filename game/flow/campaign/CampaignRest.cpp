/*
 * Keeps the campaign's rest in the saved MissionChainState: TryBegin switches it on, Earn fills
 * it, and End clears it. TryStartMission reads that state and either starts the picked mission,
 * offers new ones, or reports that the campaign goes on. Only the mark of a lost mission lives in
 * memory.
 */
#include "game/flow/campaign/CampaignRest.h"

#include "base/maths/Saturate.h"
#include "game/missions/ICampaignMissionDatabase.h"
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

bool CampaignRest::IsOn() const { return _game.Get().MissionChainState->IsSideMissionChainActive; }

bool CampaignRest::IsOver() const
{
	constexpr int ProgressionExperienceCap = 3000;
	// At 2999 the rest goes on; at 3000 it is over, but stays on until End.
	return IsOn() && _game.Get().MissionChainState->CollectedProgressionExperience >= ProgressionExperienceCap;
}

void CampaignRest::TryBegin(int completedLevel)
{
	// A rest begins only after the last mission of a chain, and only if that level allows side
	// missions.
	if (_campaign.HasNextMissionInChain(completedLevel) || !_campaign.IsSideMissionsEnabledOnComplete(completedLevel))
		return;
	*_game.Get().MissionChainState = {.IsSideMissionChainActive = true};
	Forget();
	_game.Save();
}

void CampaignRest::Earn(int experience)
{
	if (!IsOn())
		return;
	int& collected = _game.Get().MissionChainState->CollectedProgressionExperience;
	// Stops at the limit of int; a sum that wrapped below zero would make IsOver false again.
	collected = SaturatedAdd(collected, experience);
	_game.Save();
}

void CampaignRest::End()
{
	Withdraw();
	Forget();
	*_game.Get().MissionChainState = {};
	_game.Save();
}

void CampaignRest::Forget() { _progress.Get().ResetCurrentChainId(); }
void CampaignRest::Lose() { _hasLost = true; }

Flow<bool> CampaignRest::TryStartMission()
{
	// Read and cleared before any return, so one loss forces at most one new offer.
	const bool hasLost = std::exchange(_hasLost, false);
	Withdraw();
	if (!IsOn())
		co_return false;
	if (IsOver())
		co_return true; // first the phone rings
	if (hasLost || !_available.CurrentSideMission())
		co_return TryOffer();
	co_await _missions.StartMission(_progress.Get().CurrentChainId());
	co_return true;
}

// Offers missions to the player. If there are none, the campaign goes on.
bool CampaignRest::TryOffer()
{
	const auto cards = _windows.GetPopup<SideMissionSelectionViewModel>(true);
	cards->TryShow.Execute();
	// End also hides the empty popup and switches the rest off, so the result below is false.
	if (cards->Items.IsEmpty())
		End();
	return IsOn();
}

void CampaignRest::Withdraw() { _windows.GetPopup<SideMissionSelectionViewModel>(true)->Hide.Execute(); }

} // namespace rooftop
