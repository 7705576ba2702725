/*
 * Lets callers list the open events, complete their missions and change their levels.
 */
#pragma once

#include "base/ids/EventMissionId.h"
#include "metagame/contents/Contents.h"

namespace rooftop {

class IEventMissionProgressService
{
public:
	virtual ~IEventMissionProgressService() = default;

	virtual std::vector<EventMissionId> GetAvailableMissions() const = 0;
	virtual Contents CompleteMission(EventMissionId eventMissionId) = 0; // answers what was given
	// Puts the level back to 0, which makes the rewards start again from the first mission.
	virtual void ResetMission(EventMissionId eventMissionId) = 0;
	virtual void SetLevelByCheat(EventMissionId eventMissionId, int eventMissionLevel) = 0;
};

} // namespace rooftop
