#pragma once

#include "base/ids/Id.h"
#include "base/records/Describe.h"

namespace rooftop {

// Something that the player is told over the radio, or a mission's name.
struct MessageId : Id<MessageId>
{
	using Id::Id;
};

// Messages of which one is chosen each time.
struct MessageCategoryId : Id<MessageCategoryId>
{
	using Id::Id;
};

// What the player is told about a mission. There is one class for each way of telling it.
struct IMissionNarrativeConfig : Polymorphic
{
	DESCRIBED(IMissionNarrativeConfig)
};

// A voice over the radio, then the mission's name in the journal. Without categories there is only the name.
struct MessageMissionNarrativeConfig : IMissionNarrativeConfig
{
	MessageId MissionNameId;
	List<MessageCategoryId> MessageCategorySet = Empty;

	DESCRIBED(MessageMissionNarrativeConfig)
};

} // namespace rooftop
