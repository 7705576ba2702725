/*
 * Payloads that carry the gains of experience to their mediators, several gains to one
 * notification.
 */
#pragma once

#include "app/windows/notifications/INotificationMediator.h"
#include "app/windows/notifications/ProgressionProgressSnapshot.h"

#include <vector>

namespace rooftop {

struct BattlePassExperienceNotificationPayload final : INotificationPayload
{
	std::vector<BattlePassProgressSnapshot> BattlePassProgressSnapshots;
};

// Gains in one district.
struct DistrictProgressionExperienceNotificationPayload final : INotificationPayload
{
	// At least one, and all of the same district, since the mediator takes the district from the
	// first.
	std::vector<DistrictProgressionProgressSnapshot> DistrictProgressionProgressSnapshots;
};

} // namespace rooftop
