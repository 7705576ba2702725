#pragma once

#include "base/ids/EventMissionId.h"
#include "metagame/contents/Contents.h"

namespace rooftop {

class IEventMissionConfiguration;
struct EventMissionSetState;
struct EventMissionState;
struct ITextNotificationViewInfo;

// How far the player has come in each event. An event's level is the number of its missions that are completed.
class EventMissionSet
{
public:
	EventMissionSet(std::shared_ptr<EventMissionSetState> state, const IEventMissionConfiguration& configuration);

	bool IsEventMissionAvailable(EventMissionId eventMissionId, int campaignLevel) const;
	int GetCompletedMissionsCount(EventMissionId eventMissionId) const;
	Contents GetCurrentRewards(EventMissionId eventMissionId) const; // for the mission that reached this level
	Contents GetNextRewards(EventMissionId eventMissionId) const;    // for the mission to come

	// What this level announces; null if nothing.
	const ITextNotificationViewInfo* GetNotificationViewInfo(EventMissionId eventMissionId) const;

	void CompleteMission(EventMissionId eventMissionId);
	void SetLevelByCheats(EventMissionId eventMissionId, int eventMissionLevel); // of an event that is there

private:
	EventMissionState* Find(EventMissionId eventMissionId) const;
	EventMissionState& Get(EventMissionId eventMissionId) const;

	std::shared_ptr<EventMissionSetState> _state;
	const IEventMissionConfiguration& _configuration;
};

} // namespace rooftop
