/*
 * Puts games saved by an older client on a device, logs in and checks what the player has
 * afterwards: the converted game, an earlier copy, the readable part of a damaged document, or a
 * new game. Most documents are made by changing or cutting OldGame, and Find stores them before
 * Login looks for them. Folder outlasts a single run, so the order and scopes of the runs decide
 * which copy a login can fall back on.
 */
#include "app/remote/IGameConfigVersionProvider.h"
#include "app/storage/DeviceSettingsProvider.h"
#include "engine/phone/CrashReporterStandIn.h"
#include "engine/preferences/Preferences.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/CharacterSkinSetState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/HeroSquadState.h"
#include "metagame/state/SkillSetState.h"
#include "tests/app/GameRuns.h"
#include "tests/app/SavedRows.h"

#include <functional>

using namespace rooftop;
using testing::Contains;
using testing::HasSubstr;
using testing::Not;

namespace {

// As the client 3.36.0 saved it.
const std::string OldGame = R"({
	"DeviceId":"6f9619ff-8b86-d011-b42d-00c04fc964ff","ApplicationStore":1,"ClientVersion":"3.36.0",
	"IsNoAdsPurchased":true,"CreatedAt":"2022-05-01T10:00:00Z",
	"Inventory":{"Cash":{"Amount":750},"HeroTokens":{"Amount":2},"AdTokens":{"Amount":0},"CharacterParts":[]},
	"Player":{"Nickname":"Rooster"},
	"CampaignProgress":{"CurrentLevel":30,"LastCompletedLevelLoot":[]},
	"EncounterProgress":{},"DazuCampProgress":{"CompletedMissions":[]},
	"SideMissionProgress":{"SequenceCompleteAmountSet":{},"MissionsAttemptAmountSet":{},"ProposedSideMissionChains":[],
		"CurrentLevel":4},
	"CharacterSet":{"SelectedCharacter":"Korvex","CharacterHealthSet":[],"Characters":[
		{"Id":"Korvex","Level":5,"Skills":[{"Id":"KorvexWebStrike","Level":1}],"GadgetSet":{"EquippedGadgets":[],"Gadgets":[]},
			"SkinSet":{"SelectedSkin":"KorvexNight","Skins":[{"Id":"KorvexDefault"},{"Id":"KorvexNight"}]}},
		{"Id":"VuvaVor","Level":2,"Skills":[],"GadgetSet":{"EquippedGadgets":[],"Gadgets":[]},
			"SkinSet":{"SelectedSkin":"default","Skins":[{"Id":"default"}]}}]},
	"CharacterSkinUnlockerSet":{"SkinUnlockers":[]},"HeroesSquad":{"Members":[{"CharacterId":"Korvex"},{"CharacterId":"VuvaVor"}]},
	"OfferSet":{"Offers":[],"AcceptLog":{}},"InAppPurchaseStats":{},"CampaignStats":{"LevelInSession":3},
	"TutorialProgress":{"CompletedEvents":[],"CompletedSequences":[]},"InternalStats":{"Data":{},"SlowFrameRatio":{}},
	"CharacterUnlock":{"UnlockSequence":{"Id":"Default","Sequence":[]}},"PremiumSubscription":{"Timer":{}},"PromoCharacters":{},"PromoNoAds":{},
	"LootBoxProgressState":{},"ShopState":{},"DistrictSet":{"Districts":[]},"DistrictProgressionSet":{"Districts":[]},
	"TimerSetState":{},"MissionChainState":{},"Community":{},"LoginLog":{},"SupporterGift":{},"ForceUpdate":{},
	"SuitCases":{},"Environment":{}})";

// Replaces the first occurrence of old. If there is none, find returns npos and replace throws
// std::out_of_range, so a test can't go on with an unchanged game.
std::string With(std::string game, const std::string& old, const std::string& changed)
{
	return game.replace(game.find(old), old.size(), changed);
}

struct OldGames : GameRuns
{
	// A run that finds this game on the device.
	std::unique_ptr<GameRun> Find(const std::string& document)
	{
		// The document has to be in the preferences before Login. That call is left to the test,
		// which may first change other things, such as the remote values.
		auto run = std::make_unique<GameRun>(Folder);
		Preferences::Current().Encrypted.SetText(Key(), document);
		return run;
	}

	static std::string Key() { return "GameState_" + DeviceSettingsProvider().GetDeviceId(); }
};

} // namespace

TEST_F(OldGames, GoOnWithWhatThePlayerHad)
{
	// The saved level 30 comes back as 15. OldGame keeps the skill and the skins inside its
	// characters, but here the skill is expected in SkillSet. It has no battle pass at all, so
	// both sequences must be added on the way.
	auto run = Find(OldGame);
	ASSERT_TRUE(run->Login());
	const GameState& game = run->Get<IGameStateStorage>()->Get();
	EXPECT_EQ(game.ClientVersion, "3.44.0");
	EXPECT_EQ(game.CampaignProgress->CurrentLevel, 15);
	EXPECT_EQ(run->Get<IInventoryService>()->GetCash().Amount.Value(), 750);
	EXPECT_EQ(game.CharacterSet->Characters[0]->SelectedSkin, CharacterSkinId("KorvexNight"));
	EXPECT_EQ(game.SkillSet->Skills[0]->Id, SkillId("KorvexWebStrike"));
	EXPECT_EQ(game.BattlePassState->BattlePassSequences.Count(), 2);
	EXPECT_EQ(run->LoggedAs(LogType::Error), std::vector<std::string>());
}

// Gives through the real services while parts that later steps add are still absent.
TEST_F(OldGames, GetRuvedWhoseSkinWasBought)
{
	auto run = Find(With(OldGame, R"("AcceptLog":{})", R"("AcceptLog":{"Offer_Skin_Ruved_Lite":{"Count":1}})"));
	ASSERT_TRUE(run->Login());
	EXPECT_EQ(run->LoggedAs(LogType::Error), std::vector<std::string>());
	EXPECT_EQ(run->Get<IInventoryService>()->GetCash().Amount.Value(), 750);
	EXPECT_EQ(run->Get<ICharacterProvider>()->GetObtained().size(), 3u);
	const GameState& game = run->Get<IGameStateStorage>()->Get();
	EXPECT_EQ(game.HeroesSquad->Members.Count(), 3);
	EXPECT_EQ(game.SkinSet->Skins.Count(), 5) << "three of before, his own and the one that was bought";
}

TEST_F(OldGames, BeginAnewWhenTheyAreTooOld)
{
	// Version 3.34.9 loses its progress, so the level goes back to 1. The no-ads purchase and the
	// creation date are carried over, and the old text is kept unchanged under _Broken1.
	const std::string old = With(OldGame, "3.36.0", "3.34.9");
	auto run = Find(old);
	ASSERT_TRUE(run->Login());
	EXPECT_EQ(Preferences::Current().Encrypted.GetText(Key() + "_Broken1"), old);
	EXPECT_THAT(run->LoggedAs(LogType::Warning), Contains(HasSubstr("3.34.9 is too old")));
	const GameState& game = run->Get<IGameStateStorage>()->Get();
	EXPECT_EQ(game.ClientVersion, "3.44.0");
	EXPECT_EQ(game.CampaignProgress->CurrentLevel, 1);
	EXPECT_TRUE(game.IsNoAdsPurchased);
	EXPECT_EQ(game.CreatedAt, DateTime(2022, 5, 1, 10, 0, 0, DateTimeKind::Universal));
}

TEST_F(OldGames, GoOnFromTheLastLoginWhenTheyAreDamaged)
{
	int cash = 0;
	{
		// Leaves a good game in Folder. The block ends this run before the damaged documents are
		// stored, so later logins can fall back on it.
		GameRun good(Folder);
		ASSERT_TRUE(good.Login());
		cash = good.Get<IInventoryService>()->GetCash().Amount.Value();
	}
	// Both texts break off after the nickname has begun, so both hold "Rooster", and the last
	// check in the loop shows that the report leaves it out.
	const std::string damaged[] = {OldGame.substr(0, 700), "{\"Player\":{\"Nickname\":\"Rooster"};
	for (const std::string& document : damaged)
	{
		auto run = Find(document);
		ASSERT_TRUE(run->Login());
		EXPECT_EQ(run->Get<IInventoryService>()->GetCash().Amount.Value(), cash);
		EXPECT_THAT(CrashReporterStandIn::Current().Asked, Contains(HasSubstr("The saved game can't be used")));
		EXPECT_THAT(CrashReporterStandIn::Current().Asked, Not(Contains(HasSubstr("Rooster"))));
	}
	GameRun next(Folder);
	EXPECT_EQ(Preferences::Current().Encrypted.GetText(Key() + "_Broken1"), damaged[0]);
	EXPECT_EQ(Preferences::Current().Encrypted.GetText(Key() + "_Broken2"), damaged[1]);
}

TEST_F(OldGames, GoOnAsFarAsTheyAreWholeWhenThereIsNoCopy)
{
	for (const char* end : {R"("Player")", R"("CurrentLevel":30)", R"({"Id":"VuvaVor")", R"("OfferSet")"})
	{
		SCOPED_TRACE(end);
		// Eight characters past the start of each text cut the game at different depths: right
		// after the name "Player", then inside "CurrentLevel", inside the id of the second hero,
		// and inside "OfferSet".
		const std::string half = OldGame.substr(0, OldGame.find(end) + 8);
		auto run = Find(half);
		ASSERT_TRUE(run->Login());
		EXPECT_EQ(run->Get<IInventoryService>()->GetCash().Amount.Value(), 750);
		EXPECT_TRUE(run->Get<IGameStateStorage>()->Get().IsNoAdsPurchased);
		// The squad stands after the characters and before the offers, so the last cut alone keeps
		// it and gives both heroes. The three earlier cuts end with one.
		EXPECT_EQ(run->Get<ICharacterProvider>()->GetObtained().size(), OldGame.find("Squad") < half.size() ? 2u : 1u);
		EXPECT_EQ(Preferences::Current().Encrypted.GetText(Key() + "_Broken1"), half);
		// Clears what this round stored, so the next document again meets a device without a copy
		// and is kept under _Broken1.
		Preferences::Current().DeleteAll();
	}
}

TEST_F(OldGames, BeginAnewWhenNothingElseIsLeft)
{
	for (const char* document : {"{", "null", "{}", R"({"ClientVersion":"3.44.0"})"})
	{
		auto run = Find(document);
		ASSERT_TRUE(run->Login()) << document;
		EXPECT_EQ(run->Get<ICharacterProvider>()->GetObtained().size(), 1u) << document;
		Preferences::Current().DeleteAll();
	}
}

TEST_F(OldGames, AreKeptEvenWhenNoneCanBeUsed)
{
	auto run = Find("[");
	// Makes "[" the copy, while the next Find stores "{" as the game itself. The game is tried
	// before its copy, hence "{" under _Broken1 and "[" under _Broken2.
	Preferences::Current().KeepCopy();
	run.reset();
	run = Find("{");
	ASSERT_TRUE(run->Login());
	EXPECT_EQ(Preferences::Current().Encrypted.GetText(Key() + "_Broken1"), "{");
	EXPECT_EQ(Preferences::Current().Encrypted.GetText(Key() + "_Broken2"), "[");
	EXPECT_FALSE(Preferences::Current().Encrypted.Has(Key() + "_Broken3"));
}

TEST_F(OldGames, GoOnWithTheCopyOrTheFirstHeroWhenNobodyInThemIsKnown)
{
	std::string game = OldGame;
	// The closing quote limits the search to whole ids: "Korvex" is replaced, while "KorvexNight"
	// and "KorvexWebStrike" stay. The loop ends because the new text contains neither name.
	for (const char* hero : {"Korvex\"", "VuvaVor\""})
		while (game.find(hero) != std::string::npos)
			game = With(game, hero, "Nobody\"");
	for (const std::string& found : {game, With(game, "750", "10")}) // without a copy, with the one of the first run
	{
		// In the first round 750 comes from the game itself. In the second the game says 10, so
		// 750 shows that the copy was used.
		auto run = Find(found);
		ASSERT_TRUE(run->Login());
		EXPECT_EQ(run->Get<ICharacterProvider>()->GetObtained().size(), 1u);
		EXPECT_EQ(run->Get<IInventoryService>()->GetCash().Amount.Value(), 750);
		EXPECT_TRUE(run->Get<IGameStateStorage>()->Get().IsNoAdsPurchased);
	}
}

TEST_F(OldGames, AreNotBlamedForWhatTheStudioChanged)
{
	auto run = Find(With(OldGame, R"("AcceptLog":{})", R"("AcceptLog":{"Offer_Skin_Ruved_Lite":{"Count":1}})"));
	// Gives a content pack another id and points the offer RuvedPack to it, while the game holds
	// an accepted Ruved offer. The login has to leave these changes out and still give the third
	// hero.
	RemoteValuesStandIn::Current().Offered = {{"config_transform_GameConfig",
		R"({"Version":"renamed","ContentPackSet":{"Id=content_pack_shop_skin_ruved_offer":{"Id":"another"}},"OfferSet":{"Id=RuvedPack":{"ContentPackId":"another"}}})"}};
	ASSERT_TRUE(run->Login());
	EXPECT_EQ(run->Get<IInventoryService>()->GetCash().Amount.Value(), 750);
	EXPECT_EQ(run->Get<ICharacterProvider>()->GetObtained().size(), 3u);
	EXPECT_FALSE(run->Get<IGameConfigVersionProvider>()->IsRemoteVersion());
	EXPECT_THAT(run->LoggedAs(LogType::Error), Contains(HasSubstr("This run leaves those changes out.")));
}

TEST_F(OldGames, AreFoundWhenAnEntryIsDamagedOrLost)
{
	{
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		run.Get<IInventoryService>()->AddCash(Cash(5));
		run.Engine.Frames(1);
	}
	// The damages add up, as they hit the same Folder one after another between the runs. The last
	// removes the device id from the folder and its copy, so the game must be found although its
	// key is built from that id.
	const std::function<void()> damages[] = {
		[&] { SavedRows(Folder).Damage("DeviceId"); },
		[&] { SavedRows(Folder).Damage("GameState%"); },
		[&] {
			SavedRows(Folder).Delete("DeviceId");
			SavedRows(Folder / "copy").Delete("DeviceId");
		},
	};
	for (const auto& damage : damages)
	{
		damage();
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		EXPECT_EQ(run.Get<IInventoryService>()->GetCash().Amount.Value(), 105) << &damage - damages;
	}
}
