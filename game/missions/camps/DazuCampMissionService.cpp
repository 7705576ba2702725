/*
 * Keeps the camps of the current scene and decides when each is activated, fought, completed or
 * removed. TrySpawn fills the list and starts Watch, which looks at each interval either at the
 * camp being fought or else at those that stand. A camp is activated at one check and can be
 * accepted at a later one. The list and the current camp are shared by all methods and may change
 * during a wait, so the code tests them again afterwards.
 */
#include "game/missions/camps/DazuCampMissionService.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/flow/ISceneService.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/MissionDatabases.h"
#include "game/missions/camps/DazuCamp.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/missions/IDazuCampMissionConfiguration.h"
#include "metagame/core/CompleteScreenType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/IDazuCampMissionProgressService.h"
#include "studio/DevLogs.h"

#include <algorithm>

namespace rooftop {

std::shared_ptr<const IMissionInfo> DazuCampMissionService::CurrentMissionInfo() const
{
	return _current ? _current->Info() : nullptr;
}

std::optional<DazuCampStatus> DazuCampMissionService::CurrentCampStatus() const
{
	return _current ? std::optional(_current->Status()) : std::nullopt;
}

void DazuCampMissionService::TrySpawn()
{
	// With a required level of 5, level 4 spawns nothing and level 5 does. Completed camps still
	// count as standing until they are removed.
	if (!_camps.empty() || _campaign.CurrentLevel() < _configuration.CampaignLevelRequired())
		return;
	const std::span<const int> done = _progress.CompletedMissions().Items();
	for (const DazuCampMissionDatabaseEntity* entry : _database.Get(_scenes.CurrentSceneId()))
		if (!std::ranges::count(done, entry->Index))
			Spawn(*entry);
	// Watch ends when no camp is left, so a new set of camps needs a new one.
	if (!_camps.empty())
		_watch = _flows.Start(Watch());
}

void DazuCampMissionService::Spawn(const DazuCampMissionDatabaseEntity& entry)
{
	MissionPlan plan{.Family = MissionFamily::DazuCamp,
		.StartPoint = entry.MissionPoint,
		.Angles = {},
		.Reward = ContentsOf(entry.Reward),
		.CompleteScreenType = CompleteScreenType::Skills,
		.IndicatorType = IndicatorType::DazuCamp};
	const auto camp = _camps.emplace_back(std::make_shared<DazuCamp>(
		entry.Index, _missions.Place(std::move(plan), {&entry.MissionPrefab, 1}), _configuration, _beacons, _signals));
	if (_features.Get().IsIndicatorsUpdateEnabled)
		camp->Mark();
}

Flow<> DazuCampMissionService::Watch()
{
	while (!_camps.empty())
	{
		co_await Delay(static_cast<float>(_configuration.CheckInterval().TotalSeconds()));
		const IUnit* player = _players.Player();
		if (!player)
			continue; // the player's next unit comes soon
		const Vector3 place = player->Body().Position();
		if (_current)
		{
			LookAtCurrent(place);
			continue;
		}
		const std::vector<std::shared_ptr<DazuCamp>> camps = _camps; // a copy, since some camps may go meanwhile
		for (const std::shared_ptr<DazuCamp>& camp : camps)
			if (std::ranges::count(_camps, camp))
			{
				co_await LookAt(camp, place);
				co_await NextFrame();
			}
	}
}

void DazuCampMissionService::LookAtCurrent(const Vector3& player)
{
	// The distance is tested first, but a win is not lost by it: FailCurrentCamp sees that the
	// mission was completed with success and completes the camp instead. Within the distance a
	// failed mission completes the camp too, with the reward for failure.
	const MissionState state = _current->Mission()->State();
	if (!_current->IsWithin(_configuration.FailDistance(), player))
		FailCurrentCamp(DazuCampFailReason::Distance);
	else if (state == MissionState::CompleteWithSuccess || state == MissionState::CompleteWithFail)
		CompleteCurrentCamp(state == MissionState::CompleteWithSuccess);
}

Flow<> DazuCampMissionService::LookAt(std::shared_ptr<DazuCamp> camp, Vector3 player)
{
	if (camp->Status() == DazuCampStatus::Complete)
	{
		// A completed camp stays until the player is beyond the distance at which camps appear, so
		// he does not see it go.
		if (camp->IsForceCompleted || !camp->IsWithin(_configuration.AppearanceDistance(), player))
			co_await Remove(camp);
		co_return;
	}
	// True for a new camp and for one that has failed, so a failed camp becomes active again at a
	// later check.
	if (camp->Status() != DazuCampStatus::Active)
		camp->Activate();
	else if (!_current && camp->IsWithin(_configuration.AcceptanceDistance(), player))
	{
		// Set before the wait, so that a restart or the player's death can fail this camp while it
		// is being prepared. The test after the wait then finds that it is no longer current and
		// does not play it.
		_current = camp;
		const bool isThere = co_await camp->Mission()->Prepare();
		if (!isThere || _current != camp)
			co_return;
		camp->Mission()->Play([] {}); // its end is noticed at the next check
		camp->SetStatus(DazuCampStatus::Accept);
	}
	camp->ShowWhenNear(player);
	if (_features.Get().IsIndicatorsUpdateEnabled)
		co_return; // the camp is marked all the time
	if (camp->IsWithin(_configuration.DetectionDistance(), player))
		camp->Mark();
	else
		_signals.Tell(HideMissionIndicatorSignal(camp->Info()->MissionStartPoint()));
}

// Its enemies vanish. The player may try the camp again, and then all of them come anew. What he has won since the last
// check stays won.
void DazuCampMissionService::FailCurrentCamp(DazuCampFailReason reason)
{
	if (_current && _current->Mission()->State() == MissionState::CompleteWithSuccess)
		return CompleteCurrentCamp(true);
	// In the order of DazuCampFailReason, whose value is the index: Distance is 1 and gives
	// FailByDistance.
	static constexpr DazuCampStatus Ends[] = {
		DazuCampStatus::FailByMissionRestart, DazuCampStatus::FailByDistance, DazuCampStatus::FailByDeath};
	// Emptied first, so that listeners to the status signal already find no current camp.
	if (const std::shared_ptr<DazuCamp> camp = std::exchange(_current, nullptr))
	{
		_flows.Start(camp->Mission()->Clear());
		camp->SetStatus(Ends[static_cast<int>(reason)]);
	}
}

void DazuCampMissionService::CompleteCurrentCamp(bool isWon)
{
	// Callers have made sure that there is a current camp. It stays in the list as Complete until
	// LookAt or ClearMissions removes it.
	const std::shared_ptr<DazuCamp> camp = std::exchange(_current, nullptr);
	camp->SetStatus(DazuCampStatus::Complete);
	_progress.CompleteMission(camp->Index, camp->Info()->GetReward(isWon));
	camp->Unmark();
	_signals.Tell(CampCompletedSignal{camp->Info()});
}

Flow<> DazuCampMissionService::Remove(std::shared_ptr<DazuCamp> camp)
{
	// Erased before the wait, so that a check meanwhile does not look at a camp that is going.
	std::erase(_camps, camp);
	camp->Unmark();
	co_await camp->Mission()->Remove();
}

Flow<> DazuCampMissionService::ClearMissions()
{
	_watch.Stop();
	_current = nullptr;
	// Remove erases from the list, so the loop needs its own copy.
	const std::vector<std::shared_ptr<DazuCamp>> camps = _camps;
	for (const std::shared_ptr<DazuCamp>& camp : camps)
		co_await Remove(camp);
}

void DazuCampMissionService::CompleteCurrentCampByCheats()
{
	if (!_current || !_current->Mission()->IsPlaying())
		return DevLogs::Log("There is no camp to complete: nobody fights for one");
	_current->IsForceCompleted = true;
	_current->Mission()->Loop()->Complete();
}

void DazuCampMissionService::RestoreAllCampsByCheats() { _flows.Start(Restore()); }

Flow<> DazuCampMissionService::Restore()
{
	// The order matters: TrySpawn skips camps that are noted as done and does nothing while one
	// still stands.
	_progress.RestoreAllMissions();
	co_await ClearMissions();
	TrySpawn();
}

} // namespace rooftop
