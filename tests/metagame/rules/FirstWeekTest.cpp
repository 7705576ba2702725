#include "base/records/Json.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterUnlockPartsApplier.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;

namespace {

// A player's first week on the default game. After every step the game is written and read into a second one,
// which must be the same.
struct FirstWeek : testing::Test, TestMetagame
{
	void Then(const char* what, auto play)
	{
		SCOPED_TRACE(what);
		play();
		std::string document = WriteDocument(State());
		EXPECT_EQ(WriteDocument(*ReadDocument<GameState>(document)), document);
	}

	void Fight(int enemies)
	{
		for (; enemies > 0; --enemies)
		{
			Metrics.WriteMetric(KillEnemyMetric{DistrictId::Business});
			Wallet.AddCash(Cash(7));
		}
	}

	void PlayMission(int cash)
	{
		Fight(10);
		Metrics.WriteMetric(
			CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, DistrictId::Business});
		Contents reward = {std::make_shared<ResourceContent>(Make<Cash>(cash))};
		Campaign.Get().CompleteLevel(reward, false);
		Rewards.ApplyContent(reward);
		Get<ICharacterUnlockPartsApplier>().ApplyUnlockParts();
	}

	int CashInHand() const { return Wallet.GetCash().Amount.Value(); }
};

} // namespace

TEST_F(FirstWeek, Monday)
{
	const CharacterId korvex = CharacterId::Korvex, varu = CharacterId::Varu;
	const SkillId webStrike("KorvexWebStrike"), webYank("KorvexWebYank");
	const CharacterSkinId classic("KorvexClassic");

	Then("the game begins with Korvex and a little cash", [&] {
		StartNewGame();
		EXPECT_EQ(Heroes.GetSelected()->Id(), korvex);
		EXPECT_EQ(CashInHand(), 100);
	});
	Then("it buys his first skill", [&] {
		SkillShop.Obtain(webStrike, false);
		EXPECT_EQ(CashInHand(), 0);
		EXPECT_FALSE(SkillShop.CanObtain(webYank, false));
	});
	Then("a mission pays for the next one", [&] {
		PlayMission(180);
		EXPECT_EQ(CashInHand(), 250);
		SkillShop.Obtain(webYank, false);
	});
	Then("from the fourth mission on there are parts of Varu to be found", [&] {
		PlayMission(200);
		PlayMission(200);
		EXPECT_EQ(Wallet.GetCharacterParts(varu).Amount.Value(), 0);
		PlayMission(250);
		EXPECT_EQ(Wallet.GetCharacterParts(varu).Amount.Value(), 10);
	});
	Then("the sixth one makes him complete", [&] {
		PlayMission(250);
		EXPECT_FALSE(Heroes.CanUnlockNext());
		PlayMission(300);
		Heroes.UnlockNext();
		EXPECT_EQ(Squad.TryAddMember(varu), UpdateSquadResponse::Success);
	});
	Then("he takes over when Korvex falls", [&] {
		Squad.SetSelectedMemberHealth(0);
		EXPECT_EQ(Squad.TrySelectFirstAliveMember(), SelectSquadHeroResponse::Success);
		EXPECT_EQ(Heroes.GetSelected()->Id(), varu);
		Squad.RestoreSquadHealth();
	});
	Then("five wins on the roof earn Korvex a skin", [&] {
		EXPECT_FALSE(SkinShop.CanObtainSkin(classic));
		for (int wins = 0; wins < 5; ++wins)
			Metrics.WriteMetric(CompleteArenaMetric{ArenaId("RooftopArena")});
		SkinShop.ObtainSkin(classic);
		SkinShop.SelectSkin(classic);
		EXPECT_EQ(Squad.TrySelectMember(korvex), SelectSquadHeroResponse::Success);
	});
	Then("all of it is there when the game is opened again", [&] {
		TestMetagame evening;
		evening.ContinueGame(WriteDocument(State()));
		EXPECT_EQ(evening.Heroes.GetSelected()->CurrentSkin(), classic);
		EXPECT_EQ(evening.Squad.Members().Count(), 2);
		EXPECT_TRUE(evening.SkillShop.IsObtained(webYank));
		EXPECT_EQ(evening.Levels.CurrentLevel(), 7);
		EXPECT_EQ(WriteDocument(evening.State()), WriteDocument(State()));
	});
}
