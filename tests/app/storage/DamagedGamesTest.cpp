/*
 * Damages saved games and checks that the player still gets in, with as much of the game as can be
 * kept. Most tests play once to get a whole document, change its text or its nodes, put it into
 * the encrypted preferences under GameKey and log in again. Where the copy in the folder is left,
 * the sound values should come back from it; where LoseCopy has removed it, only the damaged part
 * may be lost. The last tests go on into a mission, or mend documents directly without a run.
 */
#include "app/storage/DeviceSettingsProvider.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "base/records/Json.h"
#include "base/records/JsonNode.h"
#include "base/records/MendDocument.h"
#include "engine/preferences/Preferences.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/missions/EventMissionSet.h"
#include "metagame/rules/missions/IEventMissionSetProvider.h"
#include "metagame/rules/game/Timer.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"
#include "metagame/rules/promotions/IPremiumSubscriptionProvider.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PremiumSubscriptionState.h"
#include "tests/app/GameRuns.h"
#include "tests/app/SavedRows.h"

#include <random>

using namespace rooftop;

namespace {

// Has to match the key under which the storage saves, or the damaged text would lie unread beside
// the real game.
std::string GameKey()
{
	return "GameState_" + DeviceSettingsProvider().GetDeviceId();
}

// What any value may have become.
constexpr const char* Damages[] = {"null", "true", "7.5", "-2000000000", R"("9999-01-01T00:00:00Z")"};

// Takes something out of it, or makes something else of it, at a place somewhere in the document.
void Damage(JsonNode& document, std::mt19937& chance)
{
	// Goes down from the root, which must have members; a deeper node becomes the parent only if
	// it has some, so the remainder by their number is never taken of zero.
	JsonNode* parent = &document;
	while (true)
	{
		const std::size_t place = chance() % parent->Members.size();
		JsonNode& value = parent->Members[place].Value;
		// Goes deeper in three of four cases, so that damage mostly hits small values but
		// sometimes a whole branch.
		if (!value.Members.empty() && chance() % 4 != 0)
		{
			parent = &value;
			continue;
		}
		// Three of four damages replace the value, the fourth takes the member out altogether.
		if (chance() % 4 != 0)
			value = {.Written = Damages[chance() % std::size(Damages)]};
		else
			parent->Members.erase(parent->Members.begin() + static_cast<std::ptrdiff_t>(place));
		return;
	}
}

// In the order of the text, from 0.
JsonNode* ValueAt(JsonNode& node, int& number)
{
	// The number is shared by the whole recursion and falls by one at each node visited. Of
	// {"a":{"b":1},"c":2}, 0 is the document, 1 is a, 2 is b and 3 is c; with 4 the nodes run out
	// and the answer is null.
	if (number-- == 0)
		return &node;
	for (JsonNode::Member& member : node.Members)
		if (JsonNode* found = ValueAt(member.Value, number))
			return found;
	return nullptr;
}

struct DamagedGames : GameRuns
{
	// Without it nothing can be restored, and a run has only the damaged document itself to go by.
	void LoseCopy() const { std::filesystem::remove_all(Folder / "copy"); }

	// The run ends with this method, so the folder is free again for the next one.
	std::string Played()
	{
		GameRun run(Folder);
		EXPECT_TRUE(run.Login());
		return WriteDocument(run.Get<IGameStateStorage>()->Get());
	}
};

} // namespace

TEST_F(DamagedGames, LetThePlayerIn)
{
	const std::string whole = Played();
	// A fixed seed: a round that fails does so again in the next attempt.
	std::mt19937 chance(42);
	for (int round = 0; round < 100; ++round)
	{
		JsonNode document = JsonNode::Parse(whole);
		Damage(document, chance);
		// Even rounds must get by without a copy, odd ones may use it.
		if (round % 2 == 0)
			LoseCopy();
		GameRun run(Folder);
		// Between the making of the run and its login, since the login is what reads the game.
		Preferences::Current().Encrypted.SetText(GameKey(), document.ToString());
		ASSERT_TRUE(run.Login()) << document.ToString();
		ASSERT_FALSE(run.Get<ICharacterProvider>()->GetObtained().empty()) << document.ToString();
	}
}

TEST_F(DamagedGames, LoseOnlyWhatIsDamaged)
{
	std::string whole = Played();
	const auto change = [](std::string game, const std::string& sound, const std::string& other) {
		// Guards against a saved format that has moved on, where the damage would no longer hit
		// anything. Only the first occurrence is replaced.
		EXPECT_NE(game.find(sound), std::string::npos) << sound;
		return game.replace(game.find(sound), sound.size(), other);
	};
	// Progress that a new game doesn't have: level 34 and two more heroes. A game that was simply
	// started afresh would show level 1 and one hero, and fail below.
	whole = change(whole, R"("CurrentLevel":1,)", R"("CurrentLevel":34,)");
	whole = change(whole, R"("Characters":[)", R"("Characters":[{"Id":"Varu","Level":7},{"Id":"VuvaVor","Level":3},)");
	const std::pair<const char*, const char*> damages[] = {
		{R"("IsNoAdsPurchased":false)", R"("IsNoAdsPurchased":0)"},
		{R"("ClientVersion":"3.44.0")", R"("ClientVersion":"Rooster")"},
		{R"("CompletedMissions":[)", R"("CompletedMissions":[null)"},
		{R"("CharacterParts":[)", R"("CharacterParts":[{})"},
		{R"("LastCompletedLevelLoot":[)", R"("LastCompletedLevelLoot":[{"$type":"ResourceContent","Resource":null})"},
		{R"("Inventory":{)", R"("Inventory":{"Toxin":"none",)"},
	};
	for (const auto& [sound, damaged] : damages)
	{
		SCOPED_TRACE(damaged);
		LoseCopy();
		GameRun run(Folder);
		Preferences::Current().Encrypted.SetText(GameKey(), change(whole, sound, damaged));
		ASSERT_TRUE(run.Login());
		// Korvex from the start, and Varu and VuvaVor from the text above.
		EXPECT_EQ(run.Get<ICharacterProvider>()->GetObtained().size(), 3u);
		EXPECT_EQ(run.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel, 34);
	}
}

// Whatever nobody can own or reach.
TEST_F(DamagedGames, TakeFromTheCopyWhatCannotBeTrue)
{
	const std::string whole = Played();
	// All of these can be read as the right type, so only a check of the meaning finds them. The
	// copy is left in place here, and the sound text is expected back.
	const std::pair<std::string, std::string> damages[] = {
		{R"("SelectedCharacter":"Korvex")", R"("SelectedCharacter":"Rooster")"},
		{R"({"Id":"Korvex","Level":1,)", R"({"Id":"Rooster","Level":1,)"},
		{R"({"Id":"KorvexDefault"})", R"({"Id":"Rooster"})"},
		{R"("Cash":{"Amount":100})", R"("Cash":{"Amount":-2000000000})"},
	};
	for (const auto& [sound, damaged] : damages)
	{
		SCOPED_TRACE(damaged);
		std::string game = whole;
		ASSERT_NE(game.find(sound), std::string::npos);
		game.replace(game.find(sound), sound.size(), damaged);
		GameRun run(Folder);
		Preferences::Current().Encrypted.SetText(GameKey(), game);
		ASSERT_TRUE(run.Login());
		EXPECT_THAT(WriteDocument(run.Get<IGameStateStorage>()->Get()), testing::HasSubstr(sound));
	}
}

TEST_F(DamagedGames, GoOnFromTheLastMissionThatWasWon)
{
	const EventMissionId event("WinterHeist");
	{
		// In a scope of its own, because the run must have ended before its rows are damaged.
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		const auto missions = run.Get<ICurrentMissionLoopProvider>();
		// There is no mission loop in the first frames, hence the check for null before its state
		// is asked.
		while (!missions->CurrentMissionLoop() || missions->CurrentMissionLoop()->State() != MissionState::InProgress)
			run.Engine.Frames(1);
		run.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
		// The command needs frames to take effect and to be saved.
		run.Engine.Frames(60);
		run.Get<IDebugOptionsPanel>()->Use("EventMission = WinterHeist; Complete Current Event Mission Level");
		run.Engine.Frames(60);
	}
	// Hits the rows whose key begins with GameState. The campaign must still stand at level 2,
	// after one win from level 1, and the event must count its one win.
	SavedRows(Folder).Damage("GameState%");
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	EXPECT_EQ(run.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel, 2);
	EXPECT_EQ(run.Get<IEventMissionSetProvider>()->Get().GetCompletedMissionsCount(event), 1);
}

// The clock was 29 days ahead for an evening.
TEST_F(DamagedGames, HaveNoTimerThatBeginsLater)
{
	const DateTime later = DateTime(2026, 3, 31, 12, 0, 0, DateTimeKind::Universal);
	{
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		run.Get<IGameStateStorage>()->Get().PremiumSubscription->Timer->StartTime = later;
		// Save alone writes nothing yet; the frame after it does.
		run.Get<IGameStateStorage>()->Save();
		run.Engine.Frames(1);
	}
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	// A start that lies ahead is drawn back to the present, so the reward doesn't wait 29 days
	// longer.
	EXPECT_EQ(run.Get<IPremiumSubscriptionProvider>()->Get()->DailyRewardTimer().StartTime(), DateTime::UtcNow());
}

// Each value in turn.
TEST_F(DamagedGames, LoseNothingWhereThereIsACopy)
{
	const std::string whole = Played();
	const Description& game = *DescriptionOf<GameState>();
	// Begins at 1, as 0 would replace the document itself, and ends when ValueAt finds no more.
	for (int place = 1;; ++place)
	{
		JsonNode document = JsonNode::Parse(whole);
		int left = place;
		JsonNode* value = ValueAt(document, left);
		if (!value)
			return;
		// The five damages take turns: place 5 gets null, place 6 true, place 7 the fraction 7.5.
		const std::string damage = Damages[place % std::size(Damages)];
		// Puts the damage into the document and keeps the text of what stood there.
		const std::string sound = std::exchange(*value, {.Written = damage}).ToString();
		const std::string damaged = document.ToString();
		const std::string mended = MendDocument(game, damaged, [&] { return whole; });
		// A text may be any other, and so may a fraction.
		const bool isPossible = sound[0] == damage[0] || sound == "false" || sound.find('.') != std::string::npos;
		// Either the copy gave the value back, or the damage stayed because it could be true. A
		// false that became true may stay; a 1 that became null must be restored.
		EXPECT_TRUE(mended == whole || (mended == damaged && isPossible)) << sound << " became " << damage;
		// The same damage with an empty copy: the value may be lost, but the rest must still be
		// readable.
		EXPECT_NO_THROW(ReadDocument<GameState>(MendDocument(game, damaged, [] { return ""; })));
	}
}

// What can be read, but isn't possible.
TEST_F(DamagedGames, LeadIntoTheNextMission)
{
	const std::string whole = Played();
	const std::pair<const char*, const char*> absurdities[] = {
		{R"("CreatedAt":)", R"("QualityLevel":77,"CreatedAt":)"},
		{R"("CurrentLevel":1,)", R"("CurrentLevel":0,)"},
		{R"("Id":"Korvex","Level":1)", R"("Id":"Korvex","Level":-1000)"},
		{R"("EquippedGadgets":[])", R"("EquippedGadgets":[null,""])"},
		{R"("Members":[)", R"("Members":[{"CharacterId":"Varu"},)"},
	};
	for (const auto& [sound, absurd] : absurdities)
	{
		SCOPED_TRACE(absurd);
		std::string game = whole;
		ASSERT_NE(game.find(sound), std::string::npos);
		game.replace(game.find(sound), std::string_view(sound).size(), absurd);
		GameRun run(Folder);
		Preferences::Current().Encrypted.SetText(GameKey(), game);
		ASSERT_TRUE(run.Login());
		const auto missions = run.Get<ICurrentMissionLoopProvider>();
		const auto isPlaying = [&] {
			return missions->CurrentMissionLoop() && missions->CurrentMissionLoop()->State() == MissionState::InProgress;
		};
		// At most 3600 frames, so that a game which never gets to its mission fails instead of
		// hanging.
		for (int frame = 0; frame < 60 * 60 && !isPlaying(); ++frame)
			run.Engine.Frames(1);
		EXPECT_TRUE(isPlaying());
		EXPECT_THAT(run.LoggedAs(LogType::Exception), testing::IsEmpty());
		// The last case puts Varu into the squad of a player who doesn't own him. Whoever is still
		// a member after the login must be one that can be selected.
		for (const auto& member : run.Get<IHeroesSquadService>()->Members())
			EXPECT_TRUE(run.Get<ICharacterService>()->CanSelect(member->CharacterId()));
	}
}
