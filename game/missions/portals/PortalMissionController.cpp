#include "game/missions/portals/PortalMissionController.h"

#include "base/events/SignalBus.h"
#include "base/ids/UnitId.h"
#include "engine/flow/Waits.h"
#include "game/city/SpawnLootManager.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IEnemyGroupService.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/portals/PortalMissionService.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IUnit.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/rewards/IContentService.h"
#include "studio/ResourcesUtility.h"

#include <algorithm>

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
		[this](const PortalMissionCompletedSignal& portal) { _flows.Start(Reward(portal)); }));
}

// Cash lies where the first enemy stood. Everything else is given at once.
Flow<> PortalMissionController::Reward(PortalMissionCompletedSignal portal)
{
	constexpr int CashPartsCountMax = 10;
	constexpr int CashInOnePart = 100;
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	const auto enemies = _enemies.Get(EnemyGroupId(portal.MissionInfo->MissionEnvironmentId().View()));
	const Vector3 place = enemies.empty() ? _points.Get(portal.MissionInfo->MissionStartPoint()).Position()
										  : enemies.front()->Body().Position();
	co_await ResourcesUtility::UnloadUnusedAssets();
	for (const std::shared_ptr<const IContent>& content : portal.Reward)
	{
		const auto* resource = dynamic_cast<const ResourceContent*>(content.get());
		const auto* cash = resource ? dynamic_cast<const Cash*>(&*resource->Resource) : nullptr;
		if (!cash)
		{
			_contents.ApplyContent({content});
			continue;
		}
		const int parts = std::min(CashPartsCountMax, (cash->Amount.Value() + CashInOnePart - 1) / CashInOnePart);
		SpawnLootManager::Instance()->SpawnCollectableCash(*cash, UnitId("Portal"), place, parts);
	}
	co_await Delay(1);
	co_await _actions.Execute(TriggerableActionTriggerType::PortalMissionComplete);
}

} // namespace rooftop
