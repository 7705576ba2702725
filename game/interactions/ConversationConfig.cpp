/*
 * Describes the conversation records with their content rules, and holds the lookups by id. These
 * search the lists from the front, so the first of several equal ids wins, and they hand out
 * pointers or references into the config, which must outlive their use.
 */
#include "game/interactions/ConversationConfig.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(UnitResponse, Id, UnitType, UnitId, LineLocalizedString, ShortLineLocalizedString, ActionIcon, NextResponseIds)
DESCRIBE(Conversation, ConversationId, StartResponses, AllUnitResponses)
DESCRIBE(ConversationDatabaseConfig, Conversations)
DESCRIBE(ConversationTypingConfig, TypingDelay, WaitingTime)
DESCRIBE(UnitNameConfig, UnitId, UnitNameString)
DESCRIBE(UnitNamesConfig, UnitNames)
DESCRIBE(EmotionsConfig, Emotions)
RULE(Conversation, ConversationId, Defines("conversation"))
RULE(UnitNameConfig, UnitId, Defines("unit")) // some only talk
RULE(EmotionsConfig, Emotions, Defines("emotion"))
RULE(ConversationTypingConfig, TypingDelay, AtLeast(0))
RULE(ConversationTypingConfig, WaitingTime, AtLeast(0))

std::vector<const UnitResponse*> Conversation::GetUnitResponses(const List<std::string>& ids) const
{
	std::vector<const UnitResponse*> found;
	// Going through the responses and not the ids keeps the authored order: with a, b and c
	// authored, asking for c and a gives a, then c. Ids that match nothing are left out silently,
	// and an id given twice brings its response once.
	for (const UnitResponse& response : AllUnitResponses)
		if (std::ranges::find(ids, response.Id) != ids.end())
			found.push_back(&response);
	return found;
}

const Conversation& ConversationDatabaseConfig::GetConversation(const rooftop::ConversationId& id) const
{
	const auto found = std::ranges::find(Conversations, id, &Conversation::ConversationId);
	// A missing conversation is an error in the content, while a unit without a name just gives
	// null below.
	if (found == Conversations.end())
		throw ConfigurationException(Format("Can't find {0} with id {1}", "Conversation", id));
	return *found;
}

const LocalizationId* UnitNamesConfig::Find(const UnitId& unit) const
{
	const auto found = std::ranges::find(UnitNames, unit, &UnitNameConfig::UnitId);
	return found == UnitNames.end() ? nullptr : &found->UnitNameString;
}

} // namespace rooftop
