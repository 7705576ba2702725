/*
 * Places a mission for each available event that has a next one, plays it, and pays and reports
 * when it ends. The shared state is _placed: an event found there is skipped by TryActivateMission
 * until Complete or Destroy takes it out. Activation goes from Place to Play, and the end of the
 * mission starts Complete, whose signal lets a listener activate again. Nothing is activated
 * before Enable or after ClearMissions.
 */
#include "game/missions/events/EventMissionService.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/flow/ISceneService.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionDatabases.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/NotificationSignals.h"
#include "metagame/core/CompleteScreenType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/rules/missions/EventMissionSet.h"
#include "metagame/rules/missions/IEventMissionProgressService.h"
#include "metagame/rules/missions/IEventMissionSetProvider.h"

namespace rooftop {

// The number of completed missions is the index of the next one. In a chain of 3, with 2 done,
// entry 2 is returned; with 3 done the result is null, as it is when the scene has no chain for
// the event.
const EventMissionDatabaseEntity* EventMissionService::FindNext(const EventMissionId& event) const
{
	const EventMissionChainDatabaseEntity* chain = _database.Find(_scenes.CurrentSceneId(), event);
	if (!chain)
		return nullptr;
	const int done = _progress.Get().GetCompletedMissionsCount(event);
	return done < chain->EventMissions.Count() ? &chain->EventMissions[done] : nullptr;
}

void EventMissionService::TryActivateMission()
{
	if (!_isEnabled)
		return;
	for (const EventMissionId& event : _progressService.GetAvailableMissions())
		if (const EventMissionDatabaseEntity* entry = _placed.Contains(event) ? nullptr : FindNext(event))
		{
			// The mission is in _placed before its flow starts, so a further call during the
			// preparation skips this event.
			_flows.Start(Play(event, _placed[event] = Place(event, *entry)));
			_signals.Tell(EventMissionLevelStartedSignal{event});
		}
}

std::shared_ptr<PlacedMission> EventMissionService::Place(
	const EventMissionId& event, const EventMissionDatabaseEntity& entry)
{
	MissionPlan plan{.Family = MissionFamily::Event,
		.StartPoint = entry.PointId,
		.Angles = {},
		.Reward = _progress.Get().GetNextRewards(event),
		.CompleteScreenType = CompleteScreenType::None,
		.IndicatorType = entry.IndicatorType};
	// The pointer and the length 1 pass the single prefab as a range.
	return _missions.Place(std::move(plan), {&entry.MissionPrefab, 1});
}

Flow<> EventMissionService::Play(EventMissionId event, std::shared_ptr<PlacedMission> mission)
{
	mission->Mark();
	const bool isThere = co_await mission->Prepare();
	// Without a successful preparation the mission isn't started, and no completion follows. The
	// callback holds a bare pointer, since a shared one stored in the mission would make it own
	// itself.
	if (isThere)
		mission->Play([this, event, mission = mission.get()] {
			_flows.Start(Complete(event, mission->State() == MissionState::CompleteWithSuccess));
		});
}

// The mission is forgotten first, so that it can't pay twice.
Flow<> EventMissionService::Complete(EventMissionId event, bool isWon)
{
	// Find points into the map, so the shared pointer is copied before the entry is removed. The
	// copy also keeps the mission alive until its removal is over.
	const std::shared_ptr<PlacedMission>* placed = _placed.Find(event);
	const std::shared_ptr<PlacedMission> mission = placed ? *placed : nullptr;
	_placed.Remove(event);
	Contents reward;
	// A lost mission leaves the progress as it is and the reward empty, so the same entry is the
	// next one again.
	if (isWon)
	{
		reward = _progressService.CompleteMission(event);
		if (const ITextNotificationViewInfo* notification = _progress.Get().GetNotificationViewInfo(event))
			_signals.Tell(ShowTextNotificationSignal{*notification});
	}
	// There may be no mission here, as the cheat can complete an event that has none placed.
	if (mission)
		co_await mission->Remove();
	// Sent last: the old mission is gone and the event is free, so a listener can activate the
	// next one at once.
	_signals.Tell(EventMissionLevelCompletedSignal{event, isWon, reward});
}

Flow<> EventMissionService::Destroy(EventMissionId event)
{
	if (const std::shared_ptr<PlacedMission>* placed = _placed.Find(event))
	{
		const std::shared_ptr<PlacedMission> mission = *placed;
		_placed.Remove(event);
		co_await mission->Remove();
	}
}

Flow<> EventMissionService::Clear(EventMissionFailReason failReason)
{
	// The ids are copied because Destroy changes _placed during the loop below. An event that has
	// vanished in the meantime does no harm, as Destroy then finds nothing.
	std::vector<EventMissionId> events;
	for (const auto& [event, _] : _placed)
		events.push_back(event);
	if (failReason != EventMissionFailReason::Cheats)
		for (const EventMissionId& event : events)
			_signals.Tell(EventMissionLevelFailedSignal{event, failReason});
	for (const EventMissionId& event : events)
		co_await Destroy(event);
}

Flow<> EventMissionService::ClearMissions()
{
	// Set before the flow is made, so no mission is activated while the old ones are being
	// removed.
	_isEnabled = false;
	return Clear(EventMissionFailReason::OnSceneChanged);
}

std::vector<std::shared_ptr<const IMissionInfo>> EventMissionService::MissionInfos() const
{
	std::vector<std::shared_ptr<const IMissionInfo>> infos;
	for (const auto& [_, mission] : _placed)
		infos.push_back(mission->Info());
	return infos;
}

EventMissionId EventMissionService::GetEventMissionIdByMissionInfo(const IMissionInfo& missionInfo) const
{
	// Compares addresses, so only the very object handed out by MissionInfos is found, not an
	// equal copy.
	for (const auto& [event, mission] : _placed)
		if (mission->Info().get() == &missionInfo)
			return event;
	throw InvalidOperationException("No event has the mission " + missionInfo.Name() + ".");
}

Flow<> EventMissionService::TryActivateMissionByCheats(EventMissionId eventMissionId, int eventMissionLevel)
{
	// The removal is a flow of its own and isn't awaited. Activation follows five frames later and
	// would skip the event if it were still in _placed.
	_flows.Start(Destroy(eventMissionId));
	_progressService.SetLevelByCheat(eventMissionId, eventMissionLevel);
	for (int frame = 0; frame < 5; ++frame)
		co_await NextFrame();
	TryActivateMission();
}

Flow<> EventMissionService::TryCompleteMissionByCheats(EventMissionId eventMissionId)
{
	// A mission in play ends through its own loop and the callback from Play. One that is missing
	// or still in preparation has no such end, so Complete is called directly.
	const std::shared_ptr<PlacedMission>* placed = _placed.Find(eventMissionId);
	if (placed && (*placed)->IsPlaying())
		(*placed)->Loop()->Complete(); // which is then completed as if it had been won
	else
		co_await Complete(eventMissionId, true);
}

} // namespace rooftop
