#include "game/missions/portals/PortalMissionController.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/city/SpawnLootManager.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/portals/PortalMissionService.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/CashIn.h"
#include "studio/ResourcesUtility.h"

namespace rooftop {

void PortalMissionController::Initialize()
{
	const PortalMissionsActivation& activation = _features.Get().PortalMissions;
	if (!activation.IsAnyEnabled())
		return;
	_listeners.push_back(_signals.Subscribe<CampaignStateChangedSignal>(
		[this, &activation](const CampaignStateChangedSignal& signal) {
			if (signal.State != BattleLoopState::Started)
				return;
			if (activation.IsEnabledOnMissionComplete)
				_portals.TryActivateMission(false);
			if (activation.IsEnabledOnTimer)
				_portals.StartMissionActivationProcess();
		}));
	_listeners.push_back(_signals.Subscribe<RevivePlayerFailSignal>(
		[this] { _portals.TryFailCurrentMission(PortalMissionFailReason::PlayerDead); }));
	_listeners.push_back(_signals.Subscribe<MissionRestartSignal>(
		[this] { _portals.TryFailCurrentMission(PortalMissionFailReason::MissionRestart); }));
	_listeners.push_back(_signals.Subscribe<PortalMissionCompletedSignal>(
		[this](const PortalMissionCompletedSignal& portal) { _flows.Start(Complete(CashIn(portal.Reward))); }));
}

Flow<> PortalMissionController::Complete(int cash)
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	co_await ResourcesUtility::UnloadUnusedAssets();
	if (const IUnit* player = _players.Player())
		SpawnLootManager::Instance()->ShowPaidCash(cash, player->Body().Position());
	co_await Delay(1);
	co_await _actions.Execute(TriggerableActionTriggerType::PortalMissionComplete);
}

} // namespace rooftop
