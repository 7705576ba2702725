/*
 * Runs a side mission from the choice of its chain to its removal. StartMission finds the next
 * mission, notes it in the progress, places it, prepares it and plays it. When play ends, Complete
 * hands out the reward or reports the failure, and tells the rest of the game by signals. It
 * doesn't let go of the mission: that takes DestroyCurrentMission, and until then StartMission
 * begins no other.
 */
#include "game/missions/side/SideMissionService.h"

#include "base/events/SignalBus.h"
#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "game/core/TryTo.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISideMissionProvider.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/movement/ComeToRest.h"
#include "game/movement/IUnitInput.h"
#include "game/signals/BattleScreenSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionMessageSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/core/MissionType.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/ISideMissionProgressService.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

// The reason is derived from the type alone, and a type without a case of its own gives its
// formatted value.
std::string WhyItFailed(MissionType type)
{
	switch (type)
	{
		case MissionType::Delivery: return "Timeout";
		case MissionType::DefendObject: return "ZidoDead";
		default: return Format("{0}", type);
	}
}

} // namespace

Flow<> SideMissionService::StartMission(MissionChainId chainId)
{
	// Relies on the order of MissionState. A second call during preparation is dropped even if it
	// names another chain.
	if (_mission && _mission->State() <= MissionState::Prepared)
		co_return; // it begins already
	if (_mission)
		throw InvalidOperationException("Trying to start a side-mission when the previous side-mission is not destroyed");
	const SideMissionDatabaseEntry* next = _available.FindNextMission(chainId);
	if (!next)
		throw InvalidOperationException(Format("The side mission chain {0} does not exist.", chainId));
	// Written only after the mission was found, so a chain without one leaves the progress
	// untouched.
	_progress.SelectChain(chainId);
	_progress.SpawnMission(chainId, _database.GetMissionIndex(*next));

	// Stored before the first wait, so that a second call sees it. The local share keeps the
	// mission alive if DestroyCurrentMission empties _mission during the wait.
	const std::shared_ptr<PlacedMission> mission = _mission = Place(*next);
	_entry = next;
	const bool isThere = co_await Prepare(mission);
	if (!isThere)
		co_return; // the player has left meanwhile
	_signals.Tell(CampaignMissionPreparedSignal{});
	if (mission->Info()->ShowMissionIndicator())
		mission->Mark();
	mission->Play([this] { Complete(); });
	// If it isn't playing after Play, the start isn't announced and the player's input is left
	// alone.
	if (!mission->IsPlaying())
		co_return;
	EnablePlayer();
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Started});
	_signals.Tell(StartMissionAnalyticsSignal{});
	_signals.Tell(ShowMissionMessageSignal{mission->Info()});
}

std::shared_ptr<PlacedMission> SideMissionService::Place(const SideMissionDatabaseEntry& mission) const
{
	// A new point is drawn at each start, so MissionPoints must not be empty; CheckSideMissions
	// reports a mission without any.
	const SideMissionPoint& point = RandomUtility::GetRandom(mission.MissionPoints);
	return _missions.Place(
		{.Family = MissionFamily::Side,
			.StartPoint = point.PointId,
			.Angles = {0, point.PrefabRotation, 0},
			.Reward = ContentsOf(mission.Reward),
			.CompleteScreenType = mission.MetaGameType,
			.IndicatorType = mission.IndicatorType},
		mission.MissionPrefabs.Items());
}

// A mission that can't be prepared must be removed, or it would stand in the way of the next.
Flow<bool> SideMissionService::Prepare(std::shared_ptr<PlacedMission> mission)
{
	// C++ allows no co_await inside a catch block, so the exception is carried out of it and
	// thrown again after the removal.
	std::exception_ptr error;
	try
	{
		const bool isThere = co_await mission->Prepare();
		co_return isThere;
	}
	catch (...)
	{
		error = std::current_exception();
	}
	// If the mission was removed during the wait, _mission is null or already another one, which
	// must stay.
	if (mission == _mission)
		co_await DestroyCurrentMission();
	std::rethrow_exception(error);
}

// Listeners may remove the mission, so everything that is needed later is kept here.
void SideMissionService::Complete()
{
	// Runs on its own in _flows, as Complete is no coroutine and can't wait for the player to
	// stop.
	if (IUnit* player = _players.Player())
		_flows.Start(ComeToRest(*player));
	const std::shared_ptr<PlacedMission> mission = _mission;
	// StartMission sets _entry before Play, so it isn't null here. The reference leads to the
	// database's entry and stays valid when _entry is cleared.
	const SideMissionDatabaseEntry& entry = *_entry;
	const std::shared_ptr<const IMissionInfo>& info = mission->Info();
	const MissionState result = mission->State();
	if (result == MissionState::CompleteWithSuccess)
	{
		_signals.Tell(StopMissionAnalyticsSignal{result, ""});
		// The progress hears of the completion before the listeners of SideMissionCompletedSignal
		// do.
		TryTo("reward a side mission", [&] {
			_progress.CompleteMission(_database.FindChain(entry)->ChainId(), info->HasCompleteScreen(), info->GetReward(true));
		});
		_signals.Tell(SideMissionCompletedSignal{info});
	}
	else
	{
		_signals.Tell(StopMissionAnalyticsSignal{result, WhyItFailed(info->Type())});
		_signals.Tell(SideMissionFailedSignal{entry});
	}
	_signals.Tell(ClearDeliveryProgressSignal{});
}

void SideMissionService::EnablePlayer()
{
	if (IUnit* player = _players.Player())
		player->Input().EnableInput(true);
}

Flow<> SideMissionService::DestroyCurrentMission()
{
	// Told while _mission and _entry are still set, and also when there is no mission at all.
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	_entry = nullptr;
	// _mission is emptied before the wait, so a second call finds nothing to remove twice.
	if (const std::shared_ptr<PlacedMission> mission = std::exchange(_mission, nullptr))
		co_await mission->Remove();
}

std::shared_ptr<const IMissionInfo> SideMissionService::CurrentMissionInfo() const
{
	return _mission ? _mission->Info() : nullptr;
}

Ref<IMissionLoop> SideMissionService::CurrentMissionLoop() const
{
	return _mission ? _mission->Loop() : Ref<IMissionLoop>();
}

const SideMissionChainDatabaseEntry* SideMissionService::CurrentChain() const
{
	return _entry ? _database.FindChain(*_entry) : nullptr;
}

int SideMissionService::CurrentMissionIndex() const
{
	// An entry comes from a chain of the database, so CurrentChain() can be dereferenced once
	// _entry is set.
	return _entry ? _completed.Get().GetCompleteMissionAmount(CurrentChain()->ChainId()) : 0;
}

void SideMissionService::CompleteCurrentSideMissionByCheats()
{
	// Ends the loop instead of calling Complete(), which reads the outcome from the mission's
	// state.
	if (_mission && _mission->IsPlaying())
		_mission->Loop()->Complete();
	else
		DevLogs::Log("There is no side mission to complete");
}

} // namespace rooftop
