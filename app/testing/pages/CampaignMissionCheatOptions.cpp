/*
 * Moves the tester to another level of the campaign, or completes the current one, from the menu
 * or through ICampaignMissionCheatOptions. Both ways of choosing a level store it in
 * _campaignLevel and end in JumpToLevel. That method ends the running mission, changes and saves
 * the progress, cleans up the player and only then sends the signal with the new level.
 */
#include "app/testing/pages/CampaignMissionCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/missions/EventMissionFailReason.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionServices.h"
#include "game/signals/CheatSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "metagame/rules/missions/ICampaignService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"

namespace rooftop {

void CampaignMissionCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Campaign Mission", 0);
	options.Shown("CurrentLevel", [this] { return _progress.Get().CurrentLevel(); });
	options.Times("SetLevel", _campaignLevel);
	options.Action("Set Level", [this] { JumpToLevel(); });
	options.Action("Complete Current Level", [this] { CompleteCampaignLevel(); });
	options.Action("Restart Level", [this] { _signals.Tell(MissionRestartSignal{}); });
}

// Raises anything below 1 to 1, so -3 leads to level 1, and jumps at once without waiting for the
// menu's action.
void CampaignMissionCheatOptions::SetCampaignLevel(int campaignLevel)
{
	_campaignLevel = std::max(campaignLevel, 1);
	JumpToLevel();
}

// Levels that are skipped in the middle of a mission of the campaign give their rewards. Whoever starts missions hears the
// signal and goes on from the new level.
void CampaignMissionCheatOptions::JumpToLevel()
{
	CampaignProgress progress = _progress.Get();
	// Has to be read before the loop is completed below, since afterwards the campaign's loop may
	// no longer be the current one.
	const bool isInCampaign = static_cast<bool>(_campaignLoops.CurrentMissionLoop());
	if (const Ref<IMissionLoop> loop = _loops.CurrentMissionLoop())
		loop->CompleteWithoutPostBattleScreen();
	_storage.Get().MissionChainState->IsSideMissionChainActive = false;
	// A jump from level 3 to 6 completes 3, 4 and 5. A jump back, or to the same level, completes
	// none.
	if (isInCampaign)
		for (int level = progress.CurrentLevel(); level < _campaignLevel; ++level)
			_campaign.CompleteLevel();
	// Sets the level outright, because jumps back and jumps from outside the campaign complete no
	// levels on the way. The save follows at once, so it also happens when there is no player and
	// the method returns early.
	progress.SetLevel(_campaignLevel);
	_storage.Save();
	Forget(_events.Clear(EventMissionFailReason::Cheats));
	_shownCash.Reset();
	IUnit* player = _players.Player();
	if (!player)
		return; // the game has just begun, and its first mission will be that of the new level
	// The mission may have been cut off in the middle of a cinematic, so its triggers, animation,
	// camera and attribute are cleared before the next mission is announced.
	player->Animator().ResetAllTriggers();
	player->Animator().InterruptToIdle();
	player->Animator().AnimatorEvent("DisableCamera");
	player->Animator().WebHideAll();
	player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	_signals.Tell(SetMissionCheatSignal{progress.CurrentLevel()});
}

void CampaignMissionCheatOptions::CompleteCampaignLevel()
{
	// Neither this flow nor the one that destroys the arena mission is awaited, so both may still
	// be running when the method returns.
	Forget(_events.Clear(EventMissionFailReason::Cheats));
	_missions.CompleteCurrentCampaignByCheats();
	Forget(_arenas.DestroyCurrentMission());
}

} // namespace rooftop
