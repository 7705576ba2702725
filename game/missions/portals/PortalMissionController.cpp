/*
 * Turns signals about the campaign, the player and restarts into calls on the portal service, and
 * pays the reward when a portal is reported as completed. Initialize subscribes only if the
 * features enable portals in some way. A completion starts a flow that applies contents without
 * cash at once, drops the cash where the fight was and then runs the follow-up actions. Content
 * counts as cash if CashIn gives something other than zero.
 */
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
#include "game/signals/CampaignSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IUnit.h"
#include "game/units/UnitMotion.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/CashIn.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/rewards/IContentService.h"
#include "studio/ResourcesUtility.h"

#include <algorithm>

namespace rooftop {

void PortalMissionController::Initialize()
{
	// The first handler keeps this reference after Initialize has returned, so the configuration
	// must live as long as the subscription.
	const PortalMissionsActivation& activation = _features.Get().PortalMissions;
	if (!activation.IsAnyEnabled())
		return;
	_listeners.push_back(_signals.Subscribe<CampaignStateChangedSignal>(
		[this, &activation](const CampaignStateChangedSignal& signal) {
			if (signal.State != BattleLoopState::Started)
				return;
			// With both switches on, this try comes first; the timer's tries then do nothing while
			// its portal is open.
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
		[this](const PortalMissionCompletedSignal& portal) { _flows.Start(Complete(portal)); }));
}

// Takes the signal by value, because the reward is read again after a wait, when the sender's own
// signal may be gone.
Flow<> PortalMissionController::Complete(PortalMissionCompletedSignal portal)
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	// Found before the first wait, because the enemies may be cleared away with the portal while
	// this flow waits.
	const Vector3 place = PlaceOfFight(*portal.MissionInfo);
	for (const std::shared_ptr<const IContent>& content : portal.Reward)
		if (CashIn(content.get()) == 0)
			_contents.ApplyContent({content});
	co_await ResourcesUtility::UnloadUnusedAssets();
	for (const std::shared_ptr<const IContent>& content : portal.Reward)
		DropCash(CashIn(content.get()), place);
	co_await Delay(1);
	co_await _actions.Execute(TriggerableActionTriggerType::PortalMissionComplete);
}

// Where the first enemy stood.
Vector3 PortalMissionController::PlaceOfFight(const IMissionInfo& portal) const
{
	// The group goes by the id of the mission's environment. If it is empty, the mission's start
	// point serves as the place.
	const auto enemies = _enemies.Get(EnemyGroupId(portal.MissionEnvironmentId().View()));
	return enemies.empty() ? _points.Get(portal.MissionStartPoint()).Position() : GroundBelow(*enemies.front());
}

// The last pieces also hold what doesn't divide.
void PortalMissionController::DropCash(int cash, const Vector3& place)
{
	constexpr int MostParts = 10, CashInPart = 100;
	// Rounds up to pieces of a hundred, with ten at most: 250 makes 2 + 1 = 3 parts, 1234 makes
	// 10, and 0 makes none.
	for (int parts = std::min(MostParts, cash / CashInPart + (cash % CashInPart > 0)); parts > 0; --parts)
	{
		// Divides what is left by the parts still to come: 250 in three parts gives 83, then 167 /
		// 2 = 83, then 84. The last division is by 1, so nothing is lost.
		const int part = cash / parts;
		SpawnLootManager::Instance()->SpawnCollectableCash(Cash(part), UnitId("Portal"), place, 1);
		cash -= part;
	}
}

} // namespace rooftop
