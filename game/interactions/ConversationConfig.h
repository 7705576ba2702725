#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/ids/UnitId.h"
#include "base/records/Describe.h"
#include "game/units/UnitType.h"

#include <vector>

namespace rooftop {

struct ConversationId : Id<ConversationId>
{
	using Id::Id;
};

struct EmotionId : Id<EmotionId>
{
	using Id::Id;
};

// Something that somebody says, and what may be said next. Of several that may follow the player chooses one.
struct UnitResponse
{
	std::string Id;
	rooftop::UnitType UnitType = UnitType::Player; // `Player` is whoever the player is
	rooftop::UnitId UnitId;                        // who speaks, if it isn't the player
	LocalizationId LineLocalizedString;
	LocalizationId ShortLineLocalizedString;       // on the button of an answer
	SpriteAssetId ActionIcon;                      // also on the button of an answer
	List<std::string> NextResponseIds = Empty;     // if there are none, the talk is over

	DESCRIBED(UnitResponse)
};

struct Conversation
{
	rooftop::ConversationId ConversationId;
	List<std::string> StartResponses = Empty;
	List<UnitResponse> AllUnitResponses = Empty;

	// In the order in which they are authored.
	std::vector<const UnitResponse*> GetUnitResponses(const List<std::string>& ids) const;

	DESCRIBED(Conversation)
};

struct ConversationDatabaseConfig
{
	List<Conversation> Conversations = Empty;

	const Conversation& GetConversation(const ConversationId& id) const; // one that isn't there is a ConfigurationException

	DESCRIBED(ConversationDatabaseConfig)
};

struct ConversationTypingConfig
{
	float TypingDelay = 0; // seconds between two letters
	float WaitingTime = 0; // seconds that a finished line stays

	DESCRIBED(ConversationTypingConfig)
};

struct UnitNameConfig
{
	rooftop::UnitId UnitId;
	LocalizationId UnitNameString;

	DESCRIBED(UnitNameConfig)
};

// What those are called who talk with the player.
struct UnitNamesConfig
{
	List<UnitNameConfig> UnitNames = Empty;

	const LocalizationId* Find(const UnitId& unit) const; // null for one without a name

	DESCRIBED(UnitNamesConfig)
};

// The moods in which portraits are drawn.
struct EmotionsConfig
{
	List<EmotionId> Emotions = Empty;

	DESCRIBED(EmotionsConfig)
};

} // namespace rooftop
