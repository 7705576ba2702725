/*
 * Works out availability, rewards and notices of events from one number for each, the count of
 * completed missions. That count is kept in the shared state, while what belongs to a level is
 * looked up in the configuration. Methods that need the count go through Get, which throws for an
 * unknown event; availability and the cheat use Find and tolerate one. Nothing is saved here, so
 * callers that change a level see to that.
 */
#include "metagame/rules/missions/EventMissionSet.h"

#include "base/AssertUtils.h"
#include "base/maths/Saturate.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/IEventMissionConfiguration.h"
#include "metagame/state/EventMissionSetState.h"

namespace rooftop {

EventMissionSet::EventMissionSet(std::shared_ptr<EventMissionSetState> state,
	const IEventMissionConfiguration& configuration) : _state(std::move(state)), _configuration(configuration)
{
	// Checked once here, because the other methods use the state without a test.
	AssertUtils::NotNull(_state, "state");
}

bool EventMissionSet::IsEventMissionAvailable(EventMissionId eventMissionId, int campaignLevel) const
{
	// An event needs both an entry in the state and the configuration's consent at this campaign
	// level.
	return Find(eventMissionId) && _configuration.IsEventMissionAvailable(eventMissionId, campaignLevel);
}

int EventMissionSet::GetCompletedMissionsCount(EventMissionId eventMissionId) const
{
	return Get(eventMissionId).CompletedMissionsCount;
}

// With 2 missions completed this looks up level 2, and GetNextRewards level 3.
Contents EventMissionSet::GetCurrentRewards(EventMissionId eventMissionId) const
{
	return ContentsOf(_configuration.GetRewards(eventMissionId, GetCompletedMissionsCount(eventMissionId)));
}

Contents EventMissionSet::GetNextRewards(EventMissionId eventMissionId) const
{
	return ContentsOf(_configuration.GetRewards(eventMissionId, SaturatedAdd(GetCompletedMissionsCount(eventMissionId), 1)));
}

const ITextNotificationViewInfo* EventMissionSet::GetNotificationViewInfo(EventMissionId eventMissionId) const
{
	return _configuration.FindNotificationViewInfo(eventMissionId, GetCompletedMissionsCount(eventMissionId));
}

void EventMissionSet::CompleteMission(EventMissionId eventMissionId)
{
	CountUp(Get(eventMissionId).CompletedMissionsCount);
}

void EventMissionSet::SetLevelByCheats(EventMissionId eventMissionId, int eventMissionLevel)
{
	if (EventMissionState* event = Find(eventMissionId))
		event->CompletedMissionsCount = eventMissionLevel;
}

// Const, yet it answers a pointer through which the entry can be changed: the shared pointer's
// constness does not extend to its state. Null if there is no such event.
EventMissionState* EventMissionSet::Find(EventMissionId eventMissionId) const
{
	return FindFirst(_state->EventStates, &EventMissionState::EventMissionId, eventMissionId);
}

EventMissionState& EventMissionSet::Get(EventMissionId eventMissionId) const
{
	if (EventMissionState* event = Find(eventMissionId))
		return *event;
	throw InvalidOperationException(Format("Current event mission {0} does not exists", eventMissionId));
}

} // namespace rooftop
