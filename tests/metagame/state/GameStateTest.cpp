/*
 * Checks that a GameState survives the trip into a JSON document and back, and pins the exact text
 * the writer gives. Fixed documents show how absent, null, empty and unknown parts are read;
 * filled states, random ones and a LongPlayedGame, make the whole trip and are compared with
 * themselves. Many comparisons are made on text, so the order of members and the form of numbers
 * and dates count as much as the values.
 */
#include "base/records/Copy.h"
#include "base/records/Json.h"
#include "base/records/Print.h"
#include "metagame/state/PortalMissionProgressState.h"
#include "metagame/state/SuitCaseState.h"
#include "tests/metagame/RandomRecord.h"
#include "tests/metagame/state/LongPlayedGame.h"

using namespace rooftop;

namespace {

// The whole text of a default GameState, without spaces and in the writer's order, so a member
// that is renamed, moved or newly written must be changed here too. Parts made by the constructor
// appear even when they hold nothing, while DeviceId, ClientVersion and QualityLevel are left out
// because a new game has no value for them. Two numbers aren't zero: CurrentLevel in
// CampaignProgress is 1 and LastActivatedMissionIndex is -1.
constexpr std::string_view newGame =
	R"({"ApplicationStore":0,"InGameTrackingActivationNumber":0,"IsNoAdsPurchased":false,)"
	R"("IsNewFeatureScreenShown":false,"IsNeedShowProgressionPopup":false,"IsPlayOfflinePurchased":false,)"
	R"("CreatedAt":"0001-01-01T00:00:00",)"
	R"("Inventory":{"Cash":{"Amount":0},"Toxin":{"Amount":0},"HeroTokens":{"Amount":0},)"
	R"("AdTokens":{"Amount":0},"CharacterParts":[]},)"
	R"("Player":{"Tags":{}},)"
	R"("CampaignProgress":{"CurrentLevel":1,"LastCompletedLevelLoot":[],"IsLastCompletedLevelBoss":false},)"
	R"("EncounterProgress":{"ActivationAmount":0,"CompleteAmount":0},)"
	R"("DazuCampProgress":{"CompletedMissions":[]},)"
	R"("PortalMissionProgress":{"HasActiveMission":false,"LastActivatedMissionIndex":-1,)"
	R"("ActivatedMissionsCount":0,"CampaignPlusSideLevelLastPortalPlayed":0,"CompletedMissionsCount":0},)"
	R"("SideMissionProgress":{"SequenceCompleteAmountSet":{},"MissionsAttemptAmountSet":{},)"
	R"("ProposedSideMissionChains":[],"CurrentLevel":0,"LevelsCompleted":0},)"
	R"("ArenaMissionProgress":{"CompletedMissionsCount":0},)"
	R"("ArenaSet":{"ArenaStates":[]},)"
	R"("EventMissionSet":{"EventStates":[]},)"
	R"("CharacterSet":{"CharacterHealthSet":[],"Characters":[],"TemporaryCharacters":[]},)"
	R"("SkillSet":{"Skills":[],"TemporarySkills":[]},)"
	R"("SkinSet":{"Skins":[]},)"
	R"("CharacterSkinUnlockerSet":{"GoalUnlockers":[],"ProgressionRewardUnlockers":[]},)"
	R"("HeroesSquad":{"Members":[]},)"
	R"("OfferSet":{"Offers":[],"AcceptLog":{},"ShowLog":{}},)"
	R"("AnalyticEventLog":{"EventLog":{}},)"
	R"("InAppPurchaseStats":{"Count":0,"TotalUSD":0.0},)"
	R"("CampaignStats":{"LevelInSession":0},)"
	R"("TutorialProgress":{"CompletedEvents":[],"CompletedSequences":[]},)"
	R"("InternalStats":{"Data":{},"SlowFrameRatio":{},"CumulativeIncome":0,"CumulativeExpense":0,)"
	R"("AdWatchedCount":0,"RewardedAdWatchedCount":0,"RewardedAdLastWatchedAtCampaignLevel":0,)"
	R"("LastRewardedWatched":"0001-01-01T00:00:00","LastInterstitialShowTime":{},)"
	R"("InterstitialShowCount":{}},)"
	R"("CharacterUnlock":{"UnlockSequence":{"Sequence":[]}},)"
	R"("PremiumSubscription":{"Timer":{"IsStarted":false,"StartTime":"0001-01-01T00:00:00",)"
	R"("Duration":"00:00:00"}},)"
	R"("PromoCharacters":{"ShowLog":{}},)"
	R"("PromoNoAds":{"ShowLog":{}},)"
	R"("LootBoxProgressState":{"OpenedChest":{},"OpenedGraffiti":{}},)"
	R"("ShopState":{"AdRefreshTime":"0001-01-01T00:00:00"},)"
	R"("DistrictSet":{"Districts":[]},)"
	R"("DistrictProgressionSet":{"Districts":[]},)"
	R"("DailyRewardSequenceSet":{"DailyRewardSequences":[]},)"
	R"("BattlePassState":{"IsPremiumActivated":false,"Experience":0,"Counters":[],"BattlePassSequences":[],)"
	R"("HasPromoBeenShown":false,"ProgressionScreenShown":false},)"
	R"("TimerSetState":{"CharacterUnlockTimers":[]},)"
	R"("MissionChainState":{"IsSideMissionChainActive":false,"CollectedProgressionExperience":0},)"
	R"("Community":{"IsFacebookLinkVisited":false,"IsInstagramLinkVisited":false,"TotalShowCount":0},)"
	R"("LoginLog":{"DailyLog":{"Count":0,"LastTimestamp":"0001-01-01T00:00:00"}},)"
	R"("SupporterGift":{"CurrentRewardCount":0,"SupporterGiftAvailableTime":"0001-01-01T00:00:00"},)"
	R"("ForceUpdate":{"ForceUpdateAvailableTime":"0001-01-01T00:00:00"},)"
	R"("SuitCases":{"KilledEnemies":{}},)"
	R"("Environment":{}})";

// What was written, read and written again.
std::string Rewritten(const GameState& state)
{
	return WriteDocument(*ReadDocument<GameState>(WriteDocument(state)));
}

} // namespace

TEST(GameState, ANewGameHasEveryPart)
{
	// The first check covers the constructor and the writer, the second adds the reader. If only
	// the second fails, something changed while it was read, for example -1 coming back as 0.
	EXPECT_EQ(WriteDocument(GameState()), newGame);
	EXPECT_EQ(Rewritten(GameState()), newGame);
}

TEST(GameState, ReadsADocumentThatNamesAFewParts)
{
	Owned<GameState> state = ReadDocument<GameState>(R"({
		"DeviceId": "",
		"ApplicationStore": 1,
		"ClientVersion": "3.44.0",
		"InGameTrackingActivationNumber": 0,
		"IsNoAdsPurchased": false,
		"Inventory": {
			"Cash": { "Amount": 250 },
			"Toxin": { "Amount": 0 },
			"HeroTokens": { "Amount": 0 },
			"AdTokens": { "Amount": 0 },
			"CharacterParts": [ { "CharacterId": "Korvex", "Amount": 30 } ]
		},
		"CampaignProgress": {
			"CurrentLevel": 4,
			"LastCompletedLevelLoot": [
				{ "$type": "ResourceContent", "Resource": { "$type": "Cash", "Amount": 40 } }
			],
			"IsLastCompletedLevelBoss": false
		},
		"TutorialProgress": {
			"CompletedEvents": [],
			"CompletedSequences": [ "SelectCharacter" ]
		},
		"SuitCases": { "KilledEnemies": { "Common": 2 } },
		"FromAVersionToCome": { "Level": [ 1, 2 ] }
	})");

	// An empty text isn't a missing one: the document gives "", so DeviceId is present and is
	// written back below, whereas a new game leaves it out.
	EXPECT_FALSE(state->DeviceId.IsMissing());
	EXPECT_EQ(state->ApplicationStore, ApplicationStoreName::Google);
	EXPECT_EQ(*state->Inventory->Cash, Cash(250));
	EXPECT_EQ(*state->Inventory->CharacterParts[0], CharacterParts(CharacterId::Korvex, 30));
	// The "$type" in the document chose ResourceContent for this element. Casting to a reference
	// throws on another type, so the next line never works on a wrong object.
	auto& loot = dynamic_cast<ResourceContent&>(*state->CampaignProgress->LastCompletedLevelLoot[0]);
	EXPECT_EQ(*loot.Resource, Cash(40));
	EXPECT_EQ(state->TutorialProgress->CompletedSequences[0], TutorialSequenceId("SelectCharacter"));
	EXPECT_EQ(*state->SuitCases->KilledEnemies.Find(Rarity::Common), 2);
	EXPECT_EQ(state->QualityLevel, std::nullopt);
	EXPECT_EQ(state->Player, nullptr);

	// The result differs from what was read. The unknown FromAVersionToCome is gone and parts that
	// weren't named, such as Player, stay out, but plain values that weren't named, such as
	// IsNewFeatureScreenShown and CreatedAt, appear with their zero. "$type" stands at the loot
	// and its Resource, not at the Cash of the Inventory, which is read without one too.
	EXPECT_EQ(WriteDocument(*state), R"({"DeviceId":"","ApplicationStore":1,"ClientVersion":"3.44.0",)"
		R"("InGameTrackingActivationNumber":0,"IsNoAdsPurchased":false,"IsNewFeatureScreenShown":false,)"
		R"("IsNeedShowProgressionPopup":false,"IsPlayOfflinePurchased":false,)"
		R"("CreatedAt":"0001-01-01T00:00:00",)"
		R"("Inventory":{"Cash":{"Amount":250},"Toxin":{"Amount":0},"HeroTokens":{"Amount":0},)"
		R"("AdTokens":{"Amount":0},"CharacterParts":[{"CharacterId":"Korvex","Amount":30}]},)"
		R"("CampaignProgress":{"CurrentLevel":4,"LastCompletedLevelLoot":[{"$type":"ResourceContent",)"
		R"("Resource":{"$type":"Cash","Amount":40}}],"IsLastCompletedLevelBoss":false},)"
		R"("TutorialProgress":{"CompletedEvents":[],"CompletedSequences":["SelectCharacter"]},)"
		R"("SuitCases":{"KilledEnemies":{"Common":2}}})");
}

// What a constructor gives doesn't survive absence.
TEST(GameState, WhatIsAbsentIsZeroAndWhatIsNullIsNew)
{
	// Three cases side by side: an empty object gives a part whose members are zero or null, null
	// gives a part as the constructor makes it, and a part that isn't named at all stays null,
	// like SuitCases.
	Owned<GameState> state = ReadDocument<GameState>(R"({
		"PortalMissionProgress": {},
		"CampaignProgress": null,
		"Inventory": {},
		"DailyRewardSequenceSet": { "DailyRewardSequences": [ { "DailyRewardSequenceId": "Weekly" } ] }
	})");
	// The constructor would give -1, as in newGame.
	EXPECT_EQ(state->PortalMissionProgress->LastActivatedMissionIndex, 0);
	// Here the constructor's value does count: null was read, and the level is 1 as in a new game.
	EXPECT_EQ(state->CampaignProgress->CurrentLevel, 1);
	EXPECT_EQ(state->Inventory->Cash, nullptr);
	// A list tells absent from empty, so this isn't the same as reading "CharacterParts": [].
	EXPECT_TRUE(state->Inventory->CharacterParts.IsAbsent());
	EXPECT_FALSE(state->DailyRewardSequenceSet->DailyRewardSequences[0]->IsFirstEnter);
	EXPECT_EQ(state->DailyRewardSequenceSet->DailyRewardSequences[0]->Timer, nullptr);
	EXPECT_EQ(state->SuitCases, nullptr);
}

TEST(GameState, OlderClientsKeptSkillsAndSkinsInTheHero)
{
	// The text is both input and expectation, so its members must stand in the order of the
	// writer. The two SelectedSkin values differ, Red in the hero and Blue in his SkinSet, so
	// mixing them up would show.
	constexpr std::string_view hero = R"({"Id":"Varu","Level":3,"GadgetSet":{"EquippedGadgets":["Drone"],)"
		R"("Gadgets":[{"Id":"Drone","Skills":[{"Id":"Buzz","Level":1}]}]},"SelectedSkin":"Red",)"
		R"("SkinSet":{"SelectedSkin":"Blue","Skins":[{"Id":"Blue"}]},)"
		R"("TemporarySkills":[{"Id":"Slam","Level":1}],"Skills":[{"Id":"Combo","Level":2}]})";
	EXPECT_EQ(WriteDocument(*ReadDocument<CharacterState>(hero)), hero);
}

TEST(GameState, KeysStandInDocumentsAsTexts)
{
	OfferSetState offers;
	offers.AcceptLog.Add(OfferId("NoAds"), {2, DateTime(2024, 2, 29, 13, 5, 9, DateTimeKind::Universal)});
	// Indexing creates the entry for a reason that has none yet; that is why nothing is added for
	// it before.
	offers.ShowLog[OfferShowReason::AfterInterstitial].Add(OfferId("NoAds"));
	offers.ShowLog[OfferShowReason::Cheats].Add(OfferId("Starter"));
	// Enum keys are written by name, unlike the enum value ApplicationStore, which is a number. A
	// universal time ends in Z, while the default date in newGame has no suffix.
	EXPECT_EQ(WriteDocument(offers), R"({"Offers":[],)"
		R"("AcceptLog":{"NoAds":{"Count":2,"LastTimestamp":"2024-02-29T13:05:09Z"}},)"
		R"("ShowLog":{"AfterInterstitial":["NoAds"],"Cheats":["Starter"]}})");
}

TEST(GameState, EveryMemberOfEveryRecordSurvives)
{
	// The seed fixes what is filled in, and an ASSERT ends the test at the first seed that fails.
	for (unsigned seed = 1; seed <= 20; ++seed)
	{
		GameState state;
		// Filling goes by the record's own description, so the test needs no list of members.
		RandomRecord(seed).Fill(RecordOf<GameState>::Info, &state);
		std::string document = WriteDocument(state);
		Owned<GameState> read = ReadDocument<GameState>(document);
		ASSERT_EQ(WriteDocument(*read), document);
		// The two documents alone could agree although the writer left a member out of both.
		// Comparing the printed records is a second look, at the states themselves.
		ASSERT_EQ(Print(*read), Print(state));
		ASSERT_EQ(WriteDocument(*CopyOf(state)), document);
	}
}

TEST(GameState, ALongPlayedGameSurvives)
{
	LongPlayedGame game;
	// The ends of the int range, 2147483647 and -2147483648, must come back without overflow or
	// rounding.
	game.Inventory->Cash->Amount.Set(std::numeric_limits<int>::max());
	game.Inventory->Toxin->Amount.Set(std::numeric_limits<int>::min());
	// The type is named because deduction would pick LongPlayedGame; Rewritten already takes its
	// argument as a GameState.
	EXPECT_EQ(Rewritten(game), WriteDocument<GameState>(game));
}

TEST(GameState, SurvivesLogEntriesThatSayNothing)
{
	// Null stands here for whole log entries, as values in a map and as an element of a list. All
	// of them must load without an exception.
	const auto game = ReadDocument<GameState>(R"({
		"OfferSet": { "AcceptLog": { "NoAds": null }, "ShowLog": { "MissionComplete": null } },
		"PromoNoAds": { "ShowLog": { "NoAds": null } },
		"DailyRewardSequenceSet": { "DailyRewardSequences": [
			{ "DailyRewardSequenceId": "Weekly", "CollectedRewardsLog": [{ "RewardLevel": 1 }, null, { "RewardLevel": 2 }] }
		] }
	})");
	EXPECT_TRUE(game->OfferSet->AcceptLog.Contains(OfferId("NoAds"))) << "it was bought";
	// The null between the two rewards is dropped, so three elements become two. In the AcceptLog
	// above, a null value keeps its key.
	EXPECT_EQ(game->DailyRewardSequenceSet->DailyRewardSequences[0]->CollectedRewardsLog.Count(), 2);
}
