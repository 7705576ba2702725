/*
 * Connects the game's signals with the camps. The start of a campaign mission lets camps spawn, a
 * restart or a failed revival fails the camp that is being fought, and a completed camp starts two
 * flows side by side, one for the clean-up and the follow-up actions and one for the loot.
 */
#include "game/missions/camps/DazuCampMissionController.h"

#include "base/events/SignalBus.h"
#include "base/ids/UnitId.h"
#include "engine/flow/Waits.h"
#include "game/city/ISuitcases.h"
#include "game/city/SpawnLootManager.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/camps/DazuCamp.h"
#include "game/missions/camps/DazuCampMissionService.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "metagame/config/missions/IDazuCampMissionConfiguration.h"
#include "metagame/contents/CashIn.h"
#include "metagame/resources/Cash.h"
#include "studio/ResourcesUtility.h"

namespace rooftop {

void DazuCampMissionController::Initialize()
{
	// Other campaign states are ignored. A later start adds no second set, since TrySpawn returns
	// while camps stand.
	_listeners.push_back(_signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
		if (signal.State == BattleLoopState::Started)
			_camps.TrySpawn();
	}));
	_listeners.push_back(_signals.Subscribe<MissionRestartSignal>(
		[this] { _camps.FailCurrentCamp(DazuCampFailReason::MissionRestart); }));
	_listeners.push_back(_signals.Subscribe<RevivePlayerFailSignal>(
		[this] { _camps.FailCurrentCamp(DazuCampFailReason::PlayerDead); }));
	_listeners.push_back(_signals.Subscribe<CampCompletedSignal>([this](const CampCompletedSignal& signal) {
		_flows.Start(Complete());
		_flows.Start(DropReward(signal.MissionInfo));
	}));
}

Flow<> DazuCampMissionController::Complete()
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	co_await ResourcesUtility::UnloadUnusedAssets();
	co_await Delay(1);
	co_await _actions.Execute(TriggerableActionTriggerType::CampMissionComplete);
}

// One suitcase in each frame, then one piece of cash.
Flow<> DazuCampMissionController::DropReward(std::shared_ptr<const IMissionInfo> camp)
{
	const Vector3 place = _points.Get(camp->MissionStartPoint()).Position();
	const EnemyGroupId group(camp->MissionEnvironmentId().View());
	// The name has to match a pooled element: a rarity named Rare would ask for RareSuitcase.
	const PoolableElementId suitcase(std::string(NameOf(_configuration.SuitcaseRarity())) + "Suitcase");
	for (int i = 0; i < _configuration.SuitcasesCount(); ++i)
	{
		// Without a throwable nothing is set up or reported in this round, but the frame is waited
		// for all the same.
		if (auto* thrown = SpawnLootManager::Instance()->SpawnThrowable<Throwable>(suitcase, place))
		{
			thrown->Object().Find<ISuitcase>()->Setup(group);
			_suitcases.SendSuitcaseDropped(group);
		}
		co_await NextFrame();
	}
	// The amount is for each piece and is not shared out: 50 cash and a count of 3 leave three
	// pieces of 50, so 150 in all. If the reward holds no cash, the loop does not run.
	const int cash = CashIn(_configuration.Reward());
	for (int i = 0; cash > 0 && i < _configuration.RewardCount(); ++i)
	{
		SpawnLootManager::Instance()->SpawnCollectableCash(Cash(cash), UnitId("DazuCamp"), place, 1);
		co_await NextFrame();
	}
}

} // namespace rooftop
