#pragma once

#include "base/Describe.h"
#include "base/ids/EventMissionId.h"

namespace rooftop {

struct EventMissionState
{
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
