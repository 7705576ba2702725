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
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/state/CharacterState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/SkillState.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

// Answers the level of a hero or skill if it is above the last one.
const int* FindImpossibleLevel(const auto& configuration, const auto& state)
{
	const bool isKnown = !state.Id.IsMissingOrEmpty() && configuration.IsExists(state.Id);
	return isKnown && state.Level > configuration.GetMaxLevel(state.Id) ? &state.Level : nullptr;
}

} // namespace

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
			[&](const Description& type, const void* value) { return FindImpossible(ids, type, value); });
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
	if (beginning.Kind != JsonNode::Kind::Object || beginning.Members.empty())
		return "";
	const auto game = ReadDocument<GameState>(Mend(beginning.ToString(), [] { return std::string(); }));
	rooftop::Mend(*game); // the migration needs the parts that are missing
	return WriteDocument(*game);
}

const void* GameStateMender::FindImpossible(const ConfigCheck& ids, const Description& type, const void* value) const
{
	if (&type == DescriptionOf<MissionChainId>()) // the campaign's aren't saved
	{
		const auto& chain = *static_cast<const MissionChainId*>(value);
		return chain.IsMissing() || _sideMissions.FindChain(chain) ? nullptr : value;
	}
	if (type.Shape == Shape::Word)
		return ids.Knows(type, value) ? nullptr : value;
	if (&type == DescriptionOf<CharacterState>())
		return FindImpossibleLevel(_heroes, *static_cast<const CharacterState*>(value));
	if (&type != DescriptionOf<SkillState>())
		return nullptr;
	const auto& skill = *static_cast<const SkillState*>(value);
	const int* level = FindImpossibleLevel(_heroSkills, skill);
	return level ? level : FindImpossibleLevel(_gadgetSkills, skill);
}

} // namespace rooftop
