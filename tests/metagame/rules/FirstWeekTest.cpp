/*
 * Plays one game through seven days in a fixed order, where a day builds on the cash, parts,
 * heroes and skins left by the days before. Then() wraps a step and checks afterwards that the
 * state survives being written and read. NextDay() reopens the game from its written state, moves
 * the clock by a day and collects from the calendar. Amounts are mostly compared with what was
 * there just before, but the part counts and the final totals depend on the whole path, so moving
 * a mission from one day to another changes later results.
 */
#include "base/records/Json.h"
#include "metagame/config/world/ILootBoxConfiguration.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceService.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/missions/IArenaProgressService.h"
#include "metagame/rules/missions/ICampaignService.h"
#include "metagame/rules/missions/IEventMissionProgressService.h"
#include "metagame/rules/missions/ISideMissionProgressService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

// A player's first week on the default game.
struct FirstWeek : testing::Test, TestMetagame
{
	void Monday(), Tuesday(), Wednesday(), Thursday(), Friday(), Saturday(), Sunday();

	// After every step the game is written and read into a second one, which must be the same.
	void Then(const char* what, auto play)
	{
		SCOPED_TRACE(what);
		play();
		std::string document = WriteDocument(State());
		EXPECT_EQ(WriteDocument(*ReadDocument<GameState>(document)), document);
	}

	// What is opened in the morning is the game that was left.
	void NextDay()
	{
		{
			TestMetagame opened;
			opened.ContinueGame(WriteDocument(State()));
			EXPECT_EQ(WriteDocument(opened.State()), WriteDocument(State()));
		}
		Wait(Duration::FromDays(1));
		Then("the calendar has something new", [&] { CollectFromCalendar(); });
	}

	void CollectFromCalendar()
	{
		EXPECT_TRUE(Get<IDailyRewardSequenceProvider>().Get(DailyRewardSequenceId::Weekly).HasRewardToCollect());
		Get<IDailyRewardSequenceService>().CollectCurrentDailyReward(DailyRewardSequenceId::Weekly);
	}

	// An enemy is worth 7 cash here, added by hand because the metric only reports the kill. Ten
	// enemies make 70.
	void Fight(int enemies)
	{
		for (; enemies > 0; --enemies)
		{
			Metrics.WriteMetric(KillEnemyMetric{DistrictId::Business});
			Wallet.AddCash(Cash(7));
		}
	}

	// Reports the mission but doesn't complete it: the caller still has to tell the service of
	// that family, as PlayCampaign does with CompleteLevel.
	void Win(MissionFamily family)
	{
		Fight(10);
		Metrics.WriteMetric(CompleteMissionMetric{family, MissionType::Fight, true, DistrictId::Business});
	}

	void PlayCampaign(int missions)
	{
		for (; missions > 0; --missions)
		{
			Win(MissionFamily::Campaign);
			Get<ICampaignService>().CompleteLevel();
		}
	}

	void OpenChests(int chests)
	{
		// Looked up once and applied for every chest, so five chests bring five times the same
		// content.
		const std::shared_ptr<const IContent> found = Get<ILootBoxConfiguration>().GetReward(SceneId("City"), LootBoxType::Chest);
		for (; chests > 0; --chests)
		{
			Metrics.WriteMetric(OpenLootBoxMetric{LootBoxType::Chest, DistrictId::Business});
			Rewards.TryApplyContent(found);
		}
	}

	int PartsOf(CharacterId hero) const { return Wallet.GetCharacterParts(hero).Amount.Value(); }
};

void FirstWeek::Monday()
{
	const SkillId webStrike("KorvexWebStrike"), webYank("KorvexWebYank");

	Then("the game begins with Korvex and a little cash", [&] {
		StartNewGame();
		EXPECT_EQ(Heroes.GetSelected()->Id(), korvex);
		EXPECT_EQ(CashInHand(), 100);
	});
	Then("it buys his first skill", [&] {
		// Takes the whole starting cash of 100.
		SkillShop.Obtain(webStrike, false);
		EXPECT_EQ(CashInHand(), 0);
	});
	// Monday has no NextDay() before it, so the first gift is collected here.
	Then("the calendar gives some every day, but not enough for the next one", [&] {
		CollectFromCalendar();
		EXPECT_FALSE(SkillShop.CanObtain(webYank, false));
	});
	Then("a mission pays for that, and opens the battle pass", [&] {
		EXPECT_FALSE(Get<IBattlePassProvider>().Get().IsUnlocked());
		// The first campaign mission. Its kills alone bring 70 cash, and completing it unlocks the
		// battle pass as well.
		PlayCampaign(1);
		SkillShop.Obtain(webYank, false);
		EXPECT_TRUE(Get<IBattlePassProvider>().Get().IsUnlocked());
	});
}

void FirstWeek::Tuesday()
{
	Then("from the fourth mission on there are parts of Varu to be found", [&] {
		// Missions two and three, which bring no parts yet; the fourth brings the first 34.
		PlayCampaign(2);
		EXPECT_EQ(PartsOf(varu), 0);
		PlayCampaign(1);
		EXPECT_EQ(PartsOf(varu), 34);
	});
	Then("the sixth one makes him complete", [&] {
		PlayCampaign(1);
		// Checked after the fifth mission, so that it is the sixth one that completes him.
		EXPECT_FALSE(Heroes.CanUnlockNext());
		PlayCampaign(1);
		Heroes.UnlockNext();
		EXPECT_EQ(Squad.TryAddMember(varu), UpdateSquadResponse::Success);
	});
	Then("he takes over when Korvex falls", [&] {
		// Korvex is the selected member and falls, which leaves Varu as the first one alive. He
		// stays down until Thursday.
		Squad.SetSelectedMemberHealth(0);
		EXPECT_EQ(Squad.TrySelectFirstAliveMember(), SelectSquadHeroResponse::Success);
		EXPECT_EQ(Heroes.GetSelected()->Id(), varu);
	});
}

void FirstWeek::Wednesday()
{
	const GadgetId webShot("WebShot");
	auto& rewards = Get<IBattlePassSequenceService>();

	Then("chests bring cash and the second level of the battle pass", [&] {
		int cash = CashInHand();
		OpenChests(5);
		// 75 from each of the five chests.
		EXPECT_EQ(CashInHand(), cash + 375);
		EXPECT_EQ(Get<IBattlePassProvider>().Get().LevelInfo().Level, 2);
	});
	Then("which has a gadget for Korvex", [&] {
		// The gadget has to be collected before it can be worn: ForceEquipGadget refuses one that
		// isn't owned.
		for (int level : {1, 2})
			rewards.CollectReward(BattlePassSequenceId::Free, level);
		Gadgets.ForceEquipGadget(webShot);
		EXPECT_TRUE(Roster.Get(korvex)->GadgetSet().IsGadgetEquipped(webShot));
	});
}

void FirstWeek::Thursday()
{
	const ArenaId yard("Ruved");
	const CharacterSkinId classic("KorvexClassic");
	auto& arenas = Get<IArenaProgressService>();

	Then("five wins in the yard earn Korvex a skin", [&] {
		arenas.EnterArena(yard);
		for (int win = 1; win <= 5; ++win)
		{
			// Asked before each win, the last time after four of them, so the skin can't have come
			// early.
			EXPECT_FALSE(SkinShop.CanSelectSkin(classic));
			Fight(10);
			arenas.CompleteMission();
			// Completing the mission and reporting it are separate calls, and both are made for a
			// win.
			Metrics.WriteMetric(CompleteArenaMetric{yard});
		}
		arenas.ExitArena(ArenaMissionFailReason::LeaveAfterComplete);
		SkinShop.SelectSkin(classic);
	});
	Then("he wants to be seen in it", [&] {
		// Korvex has had no health since Tuesday, so the squad is healed before he is selected
		// again.
		Squad.RestoreSquadHealth();
		EXPECT_EQ(Squad.TrySelectMember(korvex), SelectSquadHeroResponse::Success);
		EXPECT_EQ(Heroes.GetSelected()->CurrentSkin(), classic);
	});
}

void FirstWeek::Friday()
{
	const MissionChainId courier("CourierRun");
	auto& sideMissions = Get<ISideMissionProgressService>();

	Then("the eighth mission has the first parts of VuvaVor", [&] {
		// Missions seven and eight.
		PlayCampaign(2);
		EXPECT_EQ(PartsOf(vuvaVor), 20);
	});
	Then("a courier's errands have more of them", [&] {
		for (int errand = 0; errand < 3; ++errand)
		{
			sideMissions.SelectChain(courier);
			sideMissions.SpawnMission(courier, errand);
			Win(MissionFamily::Side);
			// The 200 cash is what the caller hands in for the errand. The parts aren't in that
			// list; three errands raise them from 20 to 80.
			sideMissions.CompleteMission(courier, true, {std::make_shared<ResourceContent>(Make<Cash>(200))});
		}
		EXPECT_TRUE(sideMissions.CheckChainIsComplete(courier, 3));
		EXPECT_EQ(PartsOf(vuvaVor), 80);
	});
}

void FirstWeek::Saturday()
{
	const OfferId starterPack("StarterPack");
	auto& shop = Get<IOfferService>();

	// Saturday's is the sixth gift, as Monday's was the first. Korvex doesn't own this skin yet,
	// so it isn't replaced by cash.
	Then("the calendar's gift is a skin", [&] { EXPECT_TRUE(Skins.Get().HasSkin(CharacterSkinId("KorvexNeon"))); });
	Then("the starter pack has another one, and is sold once", [&] {
		shop.Buy(starterPack);
		SkinShop.SelectSkin(CharacterSkinId("KorvexNight"));
		EXPECT_TRUE(shop.NeedToHide(starterPack));
	});
	Then("its cash buys what Korvex still has to learn", [&] {
		for (const char* skill : {"KorvexAirCombo", "KorvexWebThrow", "KorvexWebSwingAttack", "KorvexWebStorm"})
			SkillShop.Obtain(SkillId(skill), false);
	});
}

void FirstWeek::Sunday()
{
	Then("VuvaVor joins after one more mission", [&] {
		// The ninth mission brings the last parts he needs.
		PlayCampaign(1);
		Heroes.UnlockNext();
		EXPECT_EQ(Squad.TryAddMember(vuvaVor), UpdateSquadResponse::Success);
		EXPECT_EQ(Squad.TrySelectMember(vuvaVor), SelectSquadHeroResponse::Success);
	});
	Then("the winter's heist is all that is on", [&] {
		auto& events = Get<IEventMissionProgressService>();
		const EventMissionId heist("WinterHeist");
		EXPECT_THAT(events.GetAvailableMissions(), ElementsAre(heist));
		int cash = CashInHand();
		Win(MissionFamily::Event);
		events.CompleteMission(heist);
		// 70 for ten enemies and 250 for the first completion of the heist.
		EXPECT_EQ(CashInHand(), cash + 70 + 250);
	});
	Then("that makes three heroes, four suits for Korvex, and half of the campaign to go", [&] {
		EXPECT_EQ(Roster.GetObtained().size(), 3u);
		// The default suit, the classic one from the yard, the neon one from the calendar and the
		// one from the starter pack.
		EXPECT_EQ(Skins.Get().GetObtainedSkins(korvex).size(), 4u);
		// One mission on Monday, five on Tuesday, two on Friday and one on Sunday: nine are
		// completed and the tenth is next.
		EXPECT_EQ(Levels.CurrentLevel(), 10);
	});
}

} // namespace

TEST_F(FirstWeek, BringsHeroesSkillsAndSkins)
{
	Monday();
	// The order matters, as no day sets up what it needs by itself. Monday stands outside the loop
	// because there is no game to reopen before it.
	for (auto day : {&FirstWeek::Tuesday, &FirstWeek::Wednesday, &FirstWeek::Thursday, &FirstWeek::Friday,
			&FirstWeek::Saturday, &FirstWeek::Sunday})
	{
		NextDay();
		(this->*day)();
	}
}
