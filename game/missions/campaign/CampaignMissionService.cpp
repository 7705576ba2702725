#include "game/missions/campaign/CampaignMissionService.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/camera/IBeaconService.h"
#include "game/camera/IRotationInput.h"
#include "game/core/TryTo.h"
#include "game/flow/ICutsceneManager.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/campaign/CampaignMissionGenerator.h"
#include "game/missions/kinds/MissionLoopFactory.h"
#include "game/missions/kinds/MissionsStructureConstructor.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionMessageSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/ICampaignService.h"

namespace rooftop {

Flow<> CampaignMissionService::StartMission()
{
	_generator.GenerateIfNotExists();
	const std::shared_ptr<const IMissionInfo> mission = _generator.CurrentMissionInfo();
	const std::shared_ptr<IMissionLoop> loop = _loops.Create(*mission);
	_loop = loop;
	ClearTheWay(_points.Get(mission->MissionStartPoint()).Position());
	co_await loop->Prepare();
	if (_loop != loop)
		co_return; // the player has left meanwhile
	_signals.Tell(CampaignMissionPreparedSignal{});

	_camera.Swipe.Set({});
	_completion = loop->OnComplete.Subscribe([this] { Complete(); });
	loop->Play();
	co_await NextUpdate();
	if (!IsPlaying(*loop))
		co_return;
	EnablePlayer(true);
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Started});
	_signals.Tell(StartMissionAnalyticsSignal{});
	_signals.Tell(ShowMissionMessageSignal{mission});
	co_await _actions.TriggerAsync(TriggerableActionTriggerType::CampaignMissionStart);
	if (IsPlaying(*loop) && mission->ShowMissionIndicator())
	{
		_signals.Tell(ShowMissionIndicatorSignal(*mission));
		_beacons.TurnOn(*mission);
	}
}

bool CampaignMissionService::IsPlaying(const IMissionLoop& loop) const
{
	return _loop.get() == &loop && loop.State() == MissionState::InProgress;
}

// It may end inside its very start, and a level is done whatever becomes of those who are told.
void CampaignMissionService::Complete()
{
	if (IUnit* player = _players.Player())
		player->Events().Tell(PlayerDisableSignal{});
	EnablePlayer(false);
	const int level = _levels.CurrentLevel();
	const MissionState result = _loop->State();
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

void CampaignMissionService::EnablePlayer(bool isEnabled)
{
	if (IUnit* player = _players.Player())
		player->Input().EnableInput(isEnabled);
}

Flow<> CampaignMissionService::DestroyMission()
{
	const std::shared_ptr<const IMissionInfo> mission = _generator.CurrentMissionInfo();
	_generator.Reset();
	if (mission)
	{
		_signals.Tell(HideMissionIndicatorSignal(mission->MissionStartPoint()));
		_beacons.TurnOff(mission->IndicatorType());
		_ruins.push_back({mission->MissionEnvironmentId(), _points.Get(mission->MissionStartPoint()).Position()});
		if (!_clearing.IsPending())
			_clearing = _flows.Start(ClearWhatIsFarAway());
	}
	_completion.End();
	const std::shared_ptr<IMissionLoop> loop = std::exchange(_loop, nullptr);
	if (loop)
	{
		co_await loop->Clear();
		FrameLoop::Current().Discard(loop);
	}
	if (!_loop) // the next mission may have begun
	{
		_input.ReleaseButtons();
		_input.SetActive(false);
	}
}

void CampaignMissionService::ClearTheWay(const Vector3& start)
{
	std::erase_if(_ruins, [&](const Ruin& ruin) {
		const bool isInTheWay = Distance(ruin.Position, start) <= _settings.CampaignMissionDestroyDistance();
		if (isInTheWay)
			_constructor.DestroyMission(ruin.Id);
		return isInTheWay;
	});
}

// One after another, so that never much happens at once.
Flow<> CampaignMissionService::ClearWhatIsFarAway()
{
	while (!_ruins.empty())
	{
		const Ruin ruin = _ruins.front();
		_ruins.erase(_ruins.begin());
		const IUnit* player = _players.Player();
		if (player && Distance(ruin.Position, player->Body().Position()) >= _settings.CampaignMissionDestroyDistance())
			_constructor.DestroyMission(ruin.Id);
		else
			_ruins.push_back(ruin);
		co_await Delay(2);
	}
}

void CampaignMissionService::DestroyAllMissionsEnvironments()
{
	for (const Ruin& ruin : std::exchange(_ruins, {}))
		_constructor.DestroyMission(ruin.Id);
}

Ref<IMissionLoop> CampaignMissionService::CurrentMissionLoop() const
{
	return _loop ? Ref<IMissionLoop>(*_loop) : Ref<IMissionLoop>();
}

void CampaignMissionService::CompleteCurrentCampaignByCheats()
{
	const std::shared_ptr<const IMissionInfo> mission = _generator.CurrentMissionInfo();
	if (!_loop || !mission || _loop->State() == MissionState::CompleteWithSuccess)
		return; // a level pays once
	_loop->Complete();
	_constructor.DestroyMission(mission->MissionEnvironmentId());
	_cutscenes.ForceDestroyAllCutscenes();
}

// The game ends in the middle of the mission, which takes back what it changed while there is still somebody to tell.
void CampaignMissionService::Dispose()
{
	_completion.End();
	if (_loop)
		_flows.Start(_loop->Clear());
}

} // namespace rooftop
