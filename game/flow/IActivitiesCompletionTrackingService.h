#pragma once

namespace rooftop {

// Counts what the player has finished since the program started: missions, encounters, camps.
class IActivitiesCompletionTrackingService
{
public:
	virtual ~IActivitiesCompletionTrackingService() = default;

	virtual int CompletedActivities() const = 0;
	virtual void SetCompletedActivities(int count) = 0;
};

} // namespace rooftop
