/*
 * Goes through the conversations of all loaded databases and reports mistakes to the content
 * reader. CheckConversations gathers the names, the pictures and the number of answer buttons,
 * then ConversationsCheck follows the response ids of one talk after another. It reports and goes
 * on, so one run can show many mistakes.
 */
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/scene/SceneObject.h"
#include "game/core/AssetSet.h"
#include "game/core/ConfigData.h"
#include "game/interactions/ConversationConfig.h"
#include "ui/battle/talks/ConversationScreenView.h"

#include <algorithm>

namespace rooftop {

namespace {

// What would break a talk in the middle.
struct ConversationsCheck
{
	void Check(const Conversation& talk)
	{
		CheckNext(talk, talk.StartResponses);
		for (const UnitResponse& response : talk.AllUnitResponses)
		{
			CheckNext(talk, response.NextResponseIds);
			// The player is left out because his name comes from the hero's preset. For others,
			// ConversationInfoProvider throws when the name is missing.
			if (response.UnitType != UnitType::Player && !Names.Find(response.UnitId))
				Reader.AddError(response.UnitId, Format("UnitNames has no name for {0}.", response.UnitId));
		}
	}

	void CheckNext(const Conversation& talk, const List<std::string>& ids)
	{
		for (const std::string& id : ids)
			if (std::ranges::find(talk.AllUnitResponses, id, &UnitResponse::Id) == talk.AllUnitResponses.end())
				Reader.AddError(id, Format("Nobody says {0} in this talk.", id));
		// Several ids are answers to choose from, and these need pictures; a single one isn't
		// checked for it.
		if (ids.Count() > 1)
			CheckPictures(talk, ids);
		// With four buttons, four ids pass and a fifth is reported.
		if (ids.Count() > MostAnswers)
			Reader.AddError(ids, Format("The screen has buttons for {0} answers.", MostAnswers));
	}

	void CheckPictures(const Conversation& talk, const List<std::string>& answers)
	{
		for (const UnitResponse* answer : talk.GetUnitResponses(answers))
			if (std::ranges::find(Pictures.Sprites, answer->ActionIcon) == Pictures.Sprites.end())
				Reader.AddError(answer->ActionIcon, Format("AssetSet has no picture {0} for this answer.", answer->ActionIcon));
	}

	const UnitNamesConfig& Names;
	const AssetSet& Pictures;
	const int MostAnswers;
	ContentReader& Reader;
};

int CountAnswerButtons(const Assets& all)
{
	const auto screen = all.Find<SceneObject>("ConversationScreen");
	const auto* view = screen ? screen->Find<ConversationScreenView>() : nullptr;
	// Without the screen or its view the limit is 0, so even a list with one id is reported.
	return view ? view->ShortAnswers.Count() : 0;
}

void CheckConversations(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	const auto configs = all.Find<ConfigData>("ConfigData");
	const auto pictures = all.Find<AssetSet>("AssetSet");
	// With nothing to compare against, the check ends and reports nothing.
	if (!pictures || !configs || !configs->UnitNamesConfig)
		return;
	ConversationsCheck check{*configs->UnitNamesConfig, *pictures, CountAnswerButtons(all), reader};
	for (const ConversationDatabaseConfig* database : loaded.All<ConversationDatabaseConfig>())
		for (const Conversation& talk : database->Conversations)
			check.Check(talk);
}

// CheckConversations isn't called by name here; it is reached through this object.
const ContentCheck conversationsCheck(&CheckConversations);

} // namespace

} // namespace rooftop
