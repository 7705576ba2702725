/*
 * Saves for each mission event how many of its missions were completed.
 */
#pragma once

#include "base/ids/EventMissionId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct EventMissionState
{
	// Qualified, since the field has the type's own name.
	rooftop::EventMissionId EventMissionId;
	int CompletedMissionsCount = 0; // which is the event's level

	DESCRIBED(EventMissionState)
};

struct EventMissionSetState
{
	List<Owned<EventMissionState>> EventStates = Empty;

	DESCRIBED(EventMissionSetState)
};

} // namespace rooftop
