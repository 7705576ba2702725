/*
 * Finds what missions tell the player, either one message by its id or a random one of a category.
 * Both ways end in GetMessage, and the references returned point into the configuration's own
 * lists, so they last no longer than those do.
 */
#include "game/missions/MissionMessageConfigurations.h"

#include "base/AssertUtils.h"
#include "base/random/IRandomService.h"
#include "engine/assets/ContentRule.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(MessageData, Id, Author, Message, AudioKey)
DESCRIBE(MessageCategoryData, CategoryId, Messages)
DESCRIBE(MissionMessageConfigurations, MessagesDatabase, CategoryDatabase, WalkieTalkieShowTime, MissionTaskShowTime,
	MissionIndicatorShowDelay)
RULE(MessageData, Id, Defines("message"))
RULE(MessageCategoryData, CategoryId, Defines("category of messages"))

namespace {

template<class Record, class Id>
const Record& FindMessages(const List<Record>& all, Id Record::*key, const Id& id, const char* what)
{
	const auto found = std::ranges::find(all, id, key);
	// The check gets a fresh Id in place of the missing record, and its text names the id that was
	// sought. The dereference below relies on this call not returning.
	if (found == all.end())
		AssertUtils::NotNull(Id(), Format("{0} with Id:{1}", what, id).c_str());
	return *found;
}

} // namespace

const MessageData& MissionMessageConfigurations::GetMessage(const MessageId& id) const
{
	AssertUtils::NotNull(id, "messageId");
	return FindMessages(MessagesDatabase, &MessageData::Id, id, "Mission message");
}

const MessageData& MissionMessageConfigurations::GetRandom(const MessageCategoryId& id, IRandomService& random) const
{
	AssertUtils::NotNull(id, "categoryId");
	const List<MessageId>& messages
		= FindMessages(CategoryDatabase, &MessageCategoryData::CategoryId, id, "Category message").Messages;
	// An empty category skips the draw and the indexing, and leaves the default id to GetMessage's
	// check. Otherwise the index has to stay below the count: 0 to 2 for three messages.
	return GetMessage(messages.IsEmpty() ? MessageId() : messages[random.Range(0, messages.Count())]);
}

} // namespace rooftop
