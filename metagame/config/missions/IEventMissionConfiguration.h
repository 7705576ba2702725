/*
 * Lets callers list event missions, ask whether one is available at a campaign level, and get the
 * notification and the rewards for an event's level.
 */
#pragma once

#include "base/ids/EventMissionId.h"
#include "base/records/List.h"
#include "base/records/Owned.h"

#include <vector>

namespace rooftop {

struct IContent;
struct ITextNotificationViewInfo;

class IEventMissionConfiguration
{
public:
	virtual ~IEventMissionConfiguration() = default;

	virtual std::vector<EventMissionId> GetAllEventMissionIds() const = 0;
	virtual bool IsEventMissionAvailable(EventMissionId eventMissionId, int campaignLevel) const = 0;

	// Null if this level announces nothing.
	virtual const ITextNotificationViewInfo* FindNotificationViewInfo(EventMissionId eventMissionId,
		int eventMissionLevel) const = 0;

	// Returns a reference, so the caller doesn't own the contents.
	virtual const List<Owned<IContent>>& GetRewards(EventMissionId eventMissionId,
		int eventMissionLevel) const = 0;
};

} // namespace rooftop
