/*
 * Turns the authored GameConfig into the one the game runs with. Modify fetches the remote
 * transformation, TryTransform parses it and catches what fails, and Transform applies it to a
 * JSON copy of the source, reads that back and has it checked. The source is only read, so at any
 * failure a plain copy of it can still be handed out.
 */
#include "app/remote/GameConfigModifier.h"

#include "app/remote/JsonTransform.h"
#include "app/remote/RemoteDocument.h"
#include "base/Errors.h"
#include "base/records/Copy.h"
#include "base/records/Json.h"
#include "engine/assets/AssetLoader.h"
#include "game/core/AssetSet.h"
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/CampaignConfig.h"
#include "metagame/resources/InAppPurchase.h"
#include "studio/DevLogs.h"
#include "studio/TechFunnelLogger.h"

#include <set>

namespace rooftop {

namespace {

constexpr std::string_view TransformationKey = "config_transform_GameConfig";
constexpr std::string_view ParseError =
	"An error has occurred while parsing transformation. A source GameConfig will be used. Transformation: {0} Error: {1}";
constexpr std::string_view ModifyError =
	"An error has occurred while modifying GameConfig. A source GameConfig will be used. Transformation: {0} Error: {1}";

// Documents never hold the products of the stores.
void TakeStoreProducts(const GameConfig& source, GameConfig& config)
{
	// Matched by Id, so the order of purchases may differ. A purchase whose Id the source doesn't
	// have keeps what it was read with.
	for (InAppPurchase& purchase : Records(config.InAppPurchaseSet))
		if (const auto* authored = FindFirst(source.InAppPurchaseSet, &InAppPurchase::Id, purchase.Id))
		{
			purchase.iOsId = authored->iOsId;
			purchase.ProductId = authored->ProductId;
		}
}

// The chains of the campaign may change places. Another one has no missions, and without one of them the campaign stops.
void CheckChains(const GameConfig& source, const GameConfig& config, ConfigCheck& check)
{
	auto chainsOf = [](const GameConfig& config) {
		std::set<std::string_view> chains;
		for (const CampaignChainOverrideConfig& chain : Records(config.Campaign->CampaignChainOverrideSet))
			chains.insert(chain.CampaignMissionChainId.View());
		return chains;
	};
	check.Part(config.Campaign, [&](const CampaignConfig& campaign) {
		const auto& chains = campaign.CampaignChainOverrideSet;
		// The counts are compared first because the sets below swallow duplicates: A, B against A,
		// B, B would give equal sets, but 2 and 3 differ here.
		if (chains.Count() != source.Campaign->CampaignChainOverrideSet.Count())
			check.Require(false, chains, "Number of IDs does not match. Check remote config or CampaignChainOverrideSet");
		else
			check.Require(chainsOf(source) == chainsOf(config), chains,
				"IDs problem while ordering campaign chains. Check remote config or CampaignChainOverrideSet");
	});
}

// Refuses what can't work, since it could stop the game in the middle of its start.
void Check(const GameConfig& source, GameConfig& config)
{
	ContentReader reader;
	reader.Read("GameConfig", "{}", config);
	AssetLoader::Check(Assets::Current(), RecordOf<GameConfig>::Info, &config, reader);
	ConfigCheck check(reader);
	if (const auto media = Assets::Current().Find<AssetSet>("AssetSet"))
		media->DefineIn(check);
	CheckGameConfig(config, check);
	CheckChains(source, config, check);
	// Findings that amount to a refusal are thrown together and end the transformation. Lesser
	// ones are only logged, and the configuration is used all the same.
	if (reader.IsRefused())
		reader.ThrowErrors();
	for (const std::string& finding : reader.Errors())
		DevLogs::LogWarning(finding);
	// Comes after the refusal, so indexes are built only for a configuration that is accepted. An
	// exception from here still ends in TryTransform and brings the source back.
	config.BuildIndexes();
}

Owned<GameConfig> Transform(const GameConfig& source, const JsonNode& transformation)
{
	// A transformation that only renames the version needs no trip through JSON and no checks,
	// since everything else is a straight copy. With a second member beside "Version" the long way
	// below is taken.
	if (transformation.Members.size() == 1 && transformation.Members[0].Name == "Version")
	{
		Owned<GameConfig> config = CopyOf(source);
		ReadDocument(transformation.Members[0].Value.ToString(), *DescriptionOf<Text>(), &config->Version);
		return config;
	}
	JsonNode document = JsonNode::Parse(WriteDocument(source));
	// True if whole objects or new members came in. Only then can there be names that GameConfig
	// doesn't know, so the second writing and parsing is spared otherwise.
	const bool mayHaveUnknownNames = TransformDocument(document, transformation);
	auto config = ReadDocument<GameConfig>(document.ToString());
	// The configuration is written again after reading: a name that GameConfig doesn't know is
	// lost on the way and so is missing from this text. It is logged as an error but doesn't stop
	// the transformation.
	if (mayHaveUnknownNames)
		for (const std::string& name : FindUnknownNames(JsonNode::Parse(WriteDocument(*config)), transformation))
			DevLogs::LogError(Format("The transformation changes {0}, but GameConfig has no such member.", name));
	// Has to follow the reading, which made new purchases without store products, and comes before
	// Check so that the purchases are complete there.
	TakeStoreProducts(source, *config);
	Check(source, *config);
	return config;
}

// Null if the source is to be used.
Owned<GameConfig> TryTransform(const GameConfig& source, const std::string& text)
{
	std::string_view message = ParseError;
	try
	{
		const JsonNode transformation = ParseObject(text);
		// From here on a failure belongs to the changing, not the parsing. The one catch below
		// logs whichever message is set.
		message = ModifyError;
		// "{}" asks for nothing, so it gives null without an error in the log.
		return transformation.Members.empty() ? nullptr : Transform(source, transformation);
	}
	catch (const std::exception& error)
	{
		DevLogs::LogError(Format(message, text, error.what()));
		return nullptr;
	}
}

} // namespace

ModifiedGameConfig GameConfigModifier::Modify(const GameConfig& source)
{
	const std::string* transformation =
		FindRemoteDocument(_remoteDataService, TransformationKey, "transformation for GameConfig", "transformation");
	TechFunnelLogger::WriteEvent("ModifyGameConfig.Begin");
	Owned<GameConfig> transformed = transformation ? TryTransform(source, *transformation) : nullptr;
	// Taken before the move on the next line, which leaves transformed empty.
	const bool isRemote = bool(transformed);
	ModifiedGameConfig modified{isRemote ? std::move(transformed) : CopyOf(source), isRemote};
	TechFunnelLogger::WriteEvent("ModifyGameConfig.End");
	return modified;
}

} // namespace rooftop
