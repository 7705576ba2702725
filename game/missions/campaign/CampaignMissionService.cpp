/*
 * Carries a campaign mission from its place in the city to its ruins. Placing clears older ruins
 * out of the way, starting waits until the mission is prepared and then plays it, and the mission
 * calls Complete when it ends, which books the level. Destroying takes the mission out of the
 * generator and hands its remains to the ruins. The steps share the mission that the generator
 * holds, so code that waits keeps its own pointer to it.
 */
#include "game/missions/campaign/CampaignMissionService.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/camera/IRotationInput.h"
#include "game/core/TryTo.h"
#include "game/flow/ICutsceneManager.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/campaign/CampaignMissionGenerator.h"
#include "game/missions/kinds/PlacedMission.h"
#include "game/movement/ComeToRest.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitInput.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionMessageSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/ICampaignService.h"

namespace rooftop {

void CampaignMissionService::PlaceMission()
{
	_generator.GenerateIfNotExists();
	_ruins.ClearTheWay(_generator.Mission()->Position(), _settings.CampaignMissionDestroyDistance());
}

Flow<> CampaignMissionService::StartMission()
{
	PlaceMission();
	// Our own pointer keeps the mission alive through the waits below, even if DestroyMission
	// takes it from the generator meanwhile.
	const std::shared_ptr<PlacedMission> mission = _generator.Mission();
	const bool isThere = co_await mission->Prepare();
	if (!isThere)
		co_return; // the player has left meanwhile
	_signals.Tell(CampaignMissionPreparedSignal{});

	_camera.Swipe.Set({});
	mission->Play([this] { Complete(); });
	// Play may already have led to Complete. In that case the mission no longer plays after this
	// update, and the player must not be enabled again after Complete has disabled him, nor a
	// start be announced.
	co_await NextUpdate();
	if (!mission->IsPlaying())
		co_return;
	EnablePlayer();
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Started});
	_signals.Tell(StartMissionAnalyticsSignal{});
	_signals.Tell(ShowMissionMessageSignal{mission->Info()});
	co_await _actions.TriggerAsync(TriggerableActionTriggerType::CampaignMissionStart);
	// Asked again, because the mission may have ended while the start actions ran.
	if (mission->IsPlaying() && mission->Info()->ShowMissionIndicator())
		mission->Mark();
}

// A mission may end as soon as it begins. Its level is done even if a listener fails.
void CampaignMissionService::Complete()
{
	if (IUnit* player = _players.Player())
	{
		player->Events().Tell(PlayerDisableSignal{});
		_flows.Start(ComeToRest(*player));
	}
	// Read before the level is booked, since that may move the campaign on. Both signals must name
	// the level that was played.
	const int level = _levels.CurrentLevel();
	const MissionState result = _generator.Mission()->State();
	_signals.Tell(CampaignMissionCompleteStartSignal{_generator.CurrentMissionInfo(), level});
	_signals.Tell(StopMissionAnalyticsSignal{result, ""});
	TryTo("complete a campaign level", [&] {
		if (result == MissionState::CompleteWithSuccess)
			_campaign.CompleteLevel();
		else
			_campaign.FailLevel();
	});
	_signals.Tell(CampaignMissionCompleteEndSignal{level});
}

void CampaignMissionService::EnablePlayer()
{
	if (IUnit* player = _players.Player())
		player->Input().EnableInput(true);
}

Flow<> CampaignMissionService::DestroyMission()
{
	// The generator is empty from here on, so a new mission can be generated while this one is
	// still being cleared.
	if (const std::shared_ptr<PlacedMission> mission = _generator.TakeMission())
	{
		mission->Unmark();
		co_await mission->Clear();
		_ruins.Add(mission, _settings.CampaignMissionDestroyDistance());
	}
	if (!_generator.Mission()) // the next one may have begun
	{
		_input.ReleaseButtons();
		_input.SetActive(false);
	}
}

void CampaignMissionService::DestroyAllMissionsEnvironments() { _flows.Start(_ruins.RemoveAll()); }

Ref<IMissionLoop> CampaignMissionService::CurrentMissionLoop() const
{
	return _generator.Mission() ? _generator.Mission()->Loop() : Ref<IMissionLoop>();
}

void CampaignMissionService::CompleteCurrentCampaignByCheats()
{
	const std::shared_ptr<PlacedMission> mission = _generator.Mission();
	if (!mission || !mission->IsPlaying())
		return; // a level pays once
	mission->Loop()->Complete();
	mission->DestroyPlace();
	_cutscenes.ForceDestroyAllCutscenes();
}

} // namespace rooftop
