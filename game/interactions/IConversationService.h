#pragma once

#include "engine/flow/Flow.h"
#include "game/interactions/ConversationConfig.h"

namespace rooftop {

class IConversationService
{
public:
	virtual ~IConversationService() = default;

	// Ends when the conversation is over, in whatever way.
	virtual Flow<> ShowConversation(ConversationId id) = 0;
};

class IConversationProvider
{
public:
	virtual ~IConversationProvider() = default;

	virtual ConversationId CurrentConversationId() const = 0; // the last one that was shown
};

// Who speaks. The player's hero speaks as `UnitType::Player`, whatever the unit's id.
class IConversationInfoProvider
{
public:
	virtual ~IConversationInfoProvider() = default;

	virtual LocalizationId GetUnitName(UnitType type, const UnitId& unit) const = 0;

	// His portrait in this mood, or else his usual one. Who has none is shown as somebody else.
	virtual SpriteAssetId GetUnitIcon(UnitType type, const UnitId& unit, const EmotionId& emotion) const = 0;
};

} // namespace rooftop
