#pragma once

namespace rooftop {

struct EventMissionId;

// The missions that events offer in the current scene.
class IEventMissionProvider
{
public:
	virtual ~IEventMissionProvider() = default;

	virtual bool HasAvailableMissions(const EventMissionId& eventMissionId) const = 0;
};

} // namespace rooftop
