/*
 * Builds a config provider from the local content and a remote document of changes, then compares
 * its config with the local one. In a document an object edits what it names, with keys such as
 * Id=Korvex picking an element of a list, while an array stands for a list of its own. Changes
 * apply together or not at all: a fault logs an error and leaves the local config in use, whereas
 * lesser findings are logged without an error and the remote version stays. The provider decides
 * at the first request and keeps the result.
 */
#include "app/remote/GameConfigModifier.h"
#include "app/remote/GameConfigProvider.h"
#include "base/Context.h"
#include "base/Log.h"
#include "base/records/Copy.h"
#include "base/records/Json.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentFolder.h"
#include "game/core/ConfigData.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/skins/CharacterSkinConfiguration.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/resources/ResourcePrice.h"
#include "studio/config/ConfigProviderService.h"
#include "studio/online/IRemoteDataService.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// A start of the game with what the studio has sent.
struct Start : IRemoteDataService
{
	explicit Start(const char* document) : Document(document)
	{
		// The assets must be loaded before ConfigData can be fetched, and Configs must exist
		// before the provider that is built on it. Both are therefore optionals filled here, as
		// member initializers would run too early.
		Assets::Current().LoadShared(FindContentFolder());
		Configs.emplace(*Assets::Current().Get<ConfigData>("ConfigData"));
		Provider.emplace(*Configs, Modifier);
	}

	bool IsInitialized() const override { return IsReady; }
	bool IsLoadingFinished() const override { return true; }
	const std::string* GetData(std::string_view key) const override
	{
		return key == "config_transform_GameConfig" ? &Document : nullptr;
	}
	Flow<DataLoadResult> LoadData(Duration) override { co_return DataLoadResult(); }

	std::vector<std::string> Errors() const
	{
		std::vector<std::string> errors;
		for (const LogLine& line : Lines)
			if (line.Type == LogType::Error)
				errors.push_back(line.Message);
		return errors;
	}

	// The remote changes must not reach this config, so that tests can hold it against the
	// provider's result.
	const GameConfig& Local() const { return *Configs->Get<GameConfig>(); }

	// Declared before Lines, which takes the log that is current at that moment. Members are built
	// in this order and destroyed in reverse, so the context also goes last.
	Context TheContext;
	std::vector<LogLine>& Lines = Log::Current().KeepLines();
	std::string Document;
	bool IsReady = true;
	std::optional<ConfigProviderService> Configs;
	GameConfigModifier Modifier{*this};
	std::optional<GameConfigProvider> Provider;
};

// Levels is indexed by position here, while the documents pick Level=1; both lead to the same
// price, which is 200 locally for hero 0.
int FirstPrice(const GameConfig& config, int hero)
{
	// A cast to a reference throws std::bad_cast when the price is of another type, so the test
	// fails instead of reading a wrong number.
	const auto& price = dynamic_cast<const ResourcePrice&>(*config.CharacterSet[hero]->Levels[1]->LevelUpPrice);
	return dynamic_cast<const Cash&>(*price.Resources[0]).Amount.Value();
}

} // namespace

TEST(GameConfig, OneHerosPriceChangesFromAfar)
{
	Start start(R"({
		"Version": "cheap-heroes", // comments are allowed
		"CharacterSet": {
			"Id=Korvex": { "Levels": { "Level=1": { "LevelUpPrice": { "Resources": { "$type=Cash": { "Amount": 150 } } } } } }
		}
	})");
	EXPECT_FALSE(start.Provider->IsRemoteVersion()) << "nobody has asked yet";
	EXPECT_EQ(start.Provider->GetVersion(), "cheap-heroes");
	EXPECT_TRUE(start.Provider->IsRemoteVersion());

	GameConfig& config = start.Provider->Get();
	EXPECT_EQ(FirstPrice(config, 0), 150);
	EXPECT_EQ(FirstPrice(start.Local(), 0), 200);
	// The provider hands out the same object each time, so the edits below also reach the skin
	// configuration that is built from it at the end.
	EXPECT_EQ(&config, &start.Provider->Get());
	EXPECT_THAT(start.Errors(), IsEmpty());

	EXPECT_EQ(config.InAppPurchaseSet[0]->ProductId, start.Local().InAppPurchaseSet[0]->ProductId);
	// With the hero and the version put back, both configs must be written alike; a stray change
	// anywhere else would show as a difference.
	config.CharacterSet[0] = CopyOf(*start.Local().CharacterSet[0]);
	config.Version = start.Local().Version;
	EXPECT_EQ(WriteDocument(config), WriteDocument(start.Local())) << "nothing else has changed";
	EXPECT_NO_THROW(CharacterSkinConfiguration(*start.Provider).GetCharacter(CharacterSkinId("KorvexDefault")));
}

TEST(GameConfig, OnlyItsVersionMayChange)
{
	// Naming the version alone is enough to count as remote, and the price stays at 200.
	Start start(R"({ "Version": "control" })");
	EXPECT_EQ(start.Provider->GetVersion(), "control");
	EXPECT_TRUE(start.Provider->IsRemoteVersion());
	EXPECT_EQ(FirstPrice(start.Provider->Get(), 0), 200);
}

TEST(GameConfig, IsTheLocalOneWhereTheRemoteDocumentDoesNotFit)
{
	std::string deep;
	// This nests 100,000 objects of 6 characters each. Unlimited recursion over them could exhaust
	// the stack, so both the cut-off text and the properly closed one must be refused for their
	// depth.
	for (int i = 0; i < 100'000; ++i)
		deep += R"({"Ad":)";
	const std::string closed = deep + "1" + std::string(100'000, '}');
	// Error is a part of the logged text and is empty where nothing may be logged. Two documents
	// point into deep and closed, so those strings must live until the loop has ended.
	struct
	{
		const char *Document, *Error;
	} cases[] = {
		{"", "The remote data does not contains transformation for GameConfig. An empty transformation will be used."},
		{"{}", ""},
		{R"({ "Secret": )", "An error has occurred while parsing transformation. A source GameConfig will be used. Transformation: { \"Secret\":  Error: "},
		{R"({ "Secret)", "expected a closing quote"},
		{"[]", "no object"},
		{deep.c_str(), "too deeply"},
		{closed.c_str(), "too deeply"},
		{R"({ "Version": 7 })", "An error has occurred while modifying GameConfig. A source GameConfig will be used. Transformation: { \"Version\": 7 } Error: "},
		{R"({ "Version": ["Secret"], "Ad": null })", "Version"},
		{R"({ "CharacterSet": { "Id=Nobody": { "BaseDamage": 1 } } })", "There is no element CharacterSet[Id=Nobody]"},
		{R"({ "CharacterSet": { "Korvex": { "BaseDamage": 1 } } })", "There is no element CharacterSet[Korvex]"},
		{R"({ "CharacterSet": { "Id=Korvex": { "BaseDamage": "Secret" } } })", "CharacterSet[0].BaseDamage"},
		{R"({ "CharacterSet": { "Id=Korvex": { "Levels": { "Level=1": { "LevelUpPrice": { "$type": "Process" } } } } } })",
			"Can't resolve type for assemblyName:, typeName:Process"},
		{R"({ "CharacterSet": { "Id=Korvex": { "Levels": { "Level=1": { "LevelUpPrice": { "$type": "Cash" } } } } } })",
			"Cash is no "},
		{R"({ "CharacterSet": [] })", "CharacterSet: The list is empty."},
		{R"({ "CharacterSet": [null] })", "CharacterSet[0]: This is missing."},
		{R"({ "CharactersSkinSet": { "CharacterId=Varu": { "CharacterId": "Korvex" } } })", "Korvex"},
		{R"({ "Shop": null })", "Shop: This is missing."},
		{R"({ "Campaign": { "CampaignChainOverrideSet": { "CampaignMissionChainId=LastNight": { "CampaignMissionChainId": "Secret" } } } })",
			"IDs problem while ordering campaign chains. Check remote config or CampaignChainOverrideSet"},
		{R"({ "Campaign": { "CampaignChainOverrideSet": [{ "CampaignMissionChainId": "LastNight" }] } })",
			"Number of IDs does not match. Check remote config or CampaignChainOverrideSet"},
		{R"({ "GadgetSet": { "Id=WebShot": { "CharacterId": null } } })", "The gadget has no hero."},
		{R"({ "Shop": { "ShopProductSet": { "OfferId=CashSmall": { "VisualConfig": { "Size": 3 } } } } })", "with the number 3."},
		{R"({ "EncounterMissionConfig": { "EncounterSkipTime": -5 } })", "EncounterSkipTime: This must be at least 0."},
		{R"({ "CharactersSkillSet": { "CharacterId=Korvex": { "Skills": { "Id=KorvexWebStrike": { "IconId": "Nope" } } } } })",
			"IconId: There is no \"Nope\"."},
		{R"({ "$type": "GameConfig" })", "This is missing."},
	};
	for (const auto& [document, error] : cases)
	{
		// Only the first 100 characters go into the trace, since the deep documents run to 600,000
		// and more.
		SCOPED_TRACE(std::string(document, 0, 100));
		Start start(document);
		// The configs are compared as whole documents, so a change that was applied before the
		// fault was found would show as well.
		EXPECT_EQ(WriteDocument(start.Provider->Get()), WriteDocument(start.Local()));
		EXPECT_FALSE(start.Provider->IsRemoteVersion());
		EXPECT_NO_THROW(CharacterSkinConfiguration(*start.Provider).GetCharacter(CharacterSkinId("KorvexDefault")));
		std::string told;
		for (const std::string& line : start.Errors())
			told += line;
		// An empty error matches any text, so for {} it is the next check that demands silence.
		EXPECT_THAT(told, HasSubstr(error));
		EXPECT_EQ(told.empty(), !*error);
	}
}

TEST(GameConfig, IsTakenWithWhatTheGameCopesWith)
{
	// Finding is a part of any logged line. It is empty for the two cases with negative numbers
	// and then matches everything, so those check only that the document is accepted without an
	// error.
	struct
	{
		const char *Document, *Finding;
	} cases[] = {
		{R"({ "Ad": { "IsAdMixerEnabled": false, "MixerCycle": [] } })", "Ad.MixerCycle: The list is empty."},
		{R"({ "Ad": { "InterstitialThrottlingCohorts": [{ "HoursFromSaveCreation": 9 }, { "HoursFromSaveCreation": 3 }] } })",
			"This must be more than the one before."},
		{R"({ "ButtonVisibilitySet": [{ "ButtonFamily": "Jump" }, { "ButtonFamily": "Jump" }] })", "Jump stands here twice."},
		{R"({ "PromoPremiumOfferSetConfig": { "OfferId=StarterPack": { "ShowConditions": [] } } })", "The list is empty."},
		{R"({ "CharacterSkinUnlockerSet": { "Items": [
			{ "$type": "CharacterSkinEventMissionUnlockerConfig", "CharacterSkinId": "KorvexDefault" },
			{ "$type": "CharacterSkinEventMissionUnlockerConfig", "CharacterSkinId": "KorvexDefault" }] } })",
			"KorvexDefault stands here twice."},
		{R"({ "Shop": { "ShopProductSet": { "OfferId=NoAds": { "OfferId": "CashSmall" } } } })", "CashSmall stands here twice."},
		{R"({ "QualitySettings": { "PerformanceSettingsSet": { "QualityLevel=0": { "ResolutionScale": -1 } } } })", ""},
		{R"({ "ArenaSet": { "Items": { "ArenaId=Ruved": { "ArenaViewConfig": {
			"ContentItemView": { "LevelRequired=5": { "ZRotationAngle": -15 } } } } } } })",
			""},
	};
	for (const auto& [document, finding] : cases)
	{
		SCOPED_TRACE(document);
		Start start(document);
		// The document is applied at this request; until then the version would not count as
		// remote and there would be no findings to read.
		start.Provider->Get();
		EXPECT_TRUE(start.Provider->IsRemoteVersion());
		EXPECT_THAT(start.Errors(), IsEmpty());
		std::string told;
		for (const LogLine& line : start.Lines)
			told += line.Message;
		EXPECT_THAT(told, HasSubstr(finding));
	}
}

TEST(GameConfig, IsTheLocalOneWhereNothingCanBeFetched)
{
	Start start(R"({ "Version": "remote" })");
	start.IsReady = false;
	// This request settles the outcome while the service is not ready. The local config is kept
	// from then on, so the service becoming ready afterwards changes nothing for this provider.
	EXPECT_EQ(start.Provider->GetVersion(), start.Local().Version.View());
	EXPECT_THAT(start.Errors(),
		ElementsAre("The remote data service is not initialized. An empty transformation will be used."));
	start.IsReady = true;
	EXPECT_NE(start.Provider->GetVersion(), "remote") << "until the next start";
}
