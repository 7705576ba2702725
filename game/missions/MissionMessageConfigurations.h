#pragma once

#include "base/ids/LocalizationId.h"
#include "game/audio/SoundKey.h"
#include "game/missions/IMissionNarrativeConfig.h"

namespace rooftop {

class IRandomService;

struct MessageData
{
	MessageId Id;
	LocalizationId Author;
	LocalizationId Message; // what is said, or the mission's name
	SoundKey AudioKey;      // perhaps none

	DESCRIBED(MessageData)
};

struct MessageCategoryData
{
	MessageCategoryId CategoryId;
	List<MessageId> Messages = Empty;

	DESCRIBED(MessageCategoryData)
};

// All that missions tell the player, and for how many seconds.
struct MissionMessageConfigurations
{
	List<MessageData> MessagesDatabase = Empty;
	List<MessageCategoryData> CategoryDatabase = Empty;
	float WalkieTalkieShowTime = 8;
	float MissionTaskShowTime = 5;
	float MissionIndicatorShowDelay = 2; // kept for the studio's configurations; marks come at once

	const MessageData& GetMessage(const MessageId& id) const;
	const MessageData& GetRandom(const MessageCategoryId& id, IRandomService& random) const;

	DESCRIBED(MissionMessageConfigurations)
};

} // namespace rooftop
