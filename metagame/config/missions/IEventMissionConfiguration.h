#pragma once

#include "base/List.h"
#include "base/Owned.h"
#include "base/ids/EventMissionId.h"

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

	virtual const List<Owned<IContent>>& GetRewards(EventMissionId eventMissionId,
		int eventMissionLevel) const = 0;
};

} // namespace rooftop
