/*
 * Repairs the text of a saved game before it is loaded. Mending a document takes a test for what
 * can be true, built from the configuration and the side missions, and a function that supplies
 * the last copy. A text that breaks off goes further: what can be parsed of it is mended without a
 * copy, read into a game, completed and written out again. Neither way touches the storage; the
 * caller decides what becomes of the result.
 */
#include "app/storage/GameStateMender.h"

#include "base/Errors.h"
#include "base/ids/MissionChainId.h"
#include "base/records/Json.h"
#include "base/records/JsonNode.h"
#include "base/records/Mend.h"
#include "game/missions/ISideMissions.h"
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/state/GameState.h"
#include "studio/DevLogs.h"

namespace rooftop {

std::string GameStateMender::Mend(const std::string& document, const std::function<std::string()>& readCopy) const
{
	GameConfig& config = _config.Get();
	ContentReader reader;
	reader.Read("GameConfig", "{}", config);
	ConfigCheck ids(reader);
	CheckDomains(config, ids);
	try
	{
		std::string mended = MendDocument(*DescriptionOf<GameState>(), document, readCopy,
			[&](const Description& type, const void* word) { return IsPossible(ids, type, word); });
		if (mended != document)
			DevLogs::LogError("The saved game was damaged. What can't be used comes from the last copy, or begins anew.");
		return mended;
	}
	catch (const SerializationException&)
	{
		return document;
	}
}

std::string GameStateMender::MendBeginning(const std::string& document) const
{
	const JsonNode beginning = JsonNode::ParseBeginning(document);
	// A list or an object without members holds nothing to go on with. GameStateRecovery refuses
	// the empty text that it gets for it.
	if (beginning.Kind != JsonNode::Kind::Object || beginning.Members.empty())
		return "";
	const auto game = ReadDocument<GameState>(Mend(beginning.ToString(), [] { return std::string(); }));
	// The qualifier is needed, as the member of the same name hides the free function.
	rooftop::Mend(*game); // the migration needs the parts that are missing
	return WriteDocument(*game);
}

bool GameStateMender::IsPossible(const ConfigCheck& ids, const Description& type, const void* word) const
{
	if (&type == DescriptionOf<MissionChainId>()) // the campaign's aren't saved
	{
		// The cast relies on the comparison of descriptions just before it.
		const auto& chain = *static_cast<const MissionChainId*>(word);
		return chain.IsMissing() || _sideMissions.FindChain(chain);
	}
	return ids.Knows(type, word);
}

} // namespace rooftop
