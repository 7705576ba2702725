#pragma once

#include <memory>

namespace rooftop {

struct ProgressionProgressSnapshot;

// The gains of experience that the player hasn't been shown yet.
class IProgressionExperienceNotificationQueue
{
public:
	virtual ~IProgressionExperienceNotificationQueue() = default;

	// The oldest one, which leaves the queue; null if there is none.
	virtual std::shared_ptr<const ProgressionProgressSnapshot> TryDequeueSnapshot() = 0;
};

} // namespace rooftop
