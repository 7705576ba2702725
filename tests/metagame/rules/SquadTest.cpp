/*
 * Checks the rules of the hero squad: who may join, leave or be selected, how energy is shared,
 * and how a lent hero takes the squad's place for a while. The fixture starts a game, adds a
 * second hero and records the announced selections, so each test begins with korvex selected and
 * varu beside him. Some tests change the saved state or the config directly and then call
 * Initialize again, because the squad takes up such changes there.
 */
#include "base/Errors.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/heroes/SquadConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/HeroSquadState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct HeroesSquad : testing::Test, TestMetagame
{
	HeroesSquad()
	{
		// The game must start first, since it brings korvex and replaces the state that the gift
		// would go to.
		StartNewGame();
		Give(CharacterContent(varu, 1));
		Squad.TryAddMember(varu);
		// Asking empties the record, so a test hears only what it causes itself.
		Told();
	}

	std::vector<CharacterId> Shown() const
	{
		std::vector<CharacterId> heroes;
		for (const std::shared_ptr<IHeroSquadMember>& member : Squad.Members())
			heroes.push_back(member->CharacterId());
		return heroes;
	}

	// In the order of Shown(), so the two lists can be read side by side.
	std::vector<int> Energies() const
	{
		std::vector<int> energies;
		for (const std::shared_ptr<IHeroSquadMember>& member : Squad.Members())
			energies.push_back(member->SkillEnergy().Value());
		return energies;
	}

	// Declared before the subscription that writes to it, and so destroyed after it.
	std::vector<CharacterId> Selections;
	Subscription Selected =
		Squad.CharacterSelected().Subscribe([this](CharacterId hero) { Selections.push_back(hero); });
};

} // namespace

TEST_F(HeroesSquad, TakesHeroesThatThePlayerHas)
{
	EXPECT_THAT(Shown(), ElementsAre(korvex, varu));
	EXPECT_EQ(Squad.TryAddMember(varu), UpdateSquadResponse::AlreadyAdded);
	EXPECT_EQ(Squad.TryAddMember(vuvaVor), UpdateSquadResponse::CharacterLocked);
	EXPECT_THAT(Told(), IsEmpty());

	// Of the two removals only this one succeeds, which is why a single "Save" is told below.
	EXPECT_EQ(Squad.TryRemoveMember(varu), UpdateSquadResponse::Success);
	EXPECT_EQ(Squad.TryRemoveMember(korvex), UpdateSquadResponse::SquadCantBeEmpty);
	EXPECT_THAT(Shown(), ElementsAre(korvex));
	EXPECT_EQ(State().HeroesSquad->Members.Count(), 1);
	EXPECT_THAT(Told(), ElementsAre("Save"));
}

TEST_F(HeroesSquad, SwitchesBetweenThoseWhoLive)
{
	EXPECT_EQ(Squad.TrySelectMember(korvex), SelectSquadHeroResponse::AlreadySelected);
	EXPECT_EQ(Squad.TrySelectMember(vuvaVor), SelectSquadHeroResponse::MemberNotExist);
	EXPECT_EQ(Squad.TrySelectMember(varu), SelectSquadHeroResponse::Success);
	EXPECT_EQ(Heroes.GetSelected()->Id(), varu);
	EXPECT_EQ(Squad.PreviousCharacterId(), korvex);

	Squad.SetSelectedMemberHealth(0);
	// He is selected already, yet the answer is Dead: death counts before AlreadySelected.
	EXPECT_EQ(Squad.TrySelectMember(varu), SelectSquadHeroResponse::Dead);
	EXPECT_EQ(Squad.TrySelectFirstAliveMember(), SelectSquadHeroResponse::Success);
	Squad.SetSelectedMemberHealth(0);
	EXPECT_EQ(Squad.TrySelectFirstAliveMember(), SelectSquadHeroResponse::SquadDead);
	// Only successful switches are announced; the refused ones leave no trace here.
	EXPECT_THAT(Selections, ElementsAre(varu, korvex));

	Told();
	// Heals varu alone, so korvex, who is selected, stays at 0 until the whole squad is restored.
	Squad.RestoreMemberHealth(varu);
	EXPECT_EQ(Squad.SelectedMember().HealthNormalized().Value(), 0);
	Squad.RestoreSquadHealth();
	EXPECT_EQ(Squad.SelectedMember().HealthNormalized().Value(), 1);
	EXPECT_THAT(Told(), ElementsAre("PlayerRestored", "Save"));
}

TEST_F(HeroesSquad, SharesItsEnergy)
{
	// The selected hero gets the full amount and the other one half, rounded down: 1 gives 1 and
	// 0, then 3 gives 3 and 1, which makes 4 and 1.
	Squad.ReceiveSkillEnergy(1);
	EXPECT_THAT(Energies(), ElementsAre(1, 0));
	Squad.ReceiveSkillEnergy(3);
	EXPECT_THAT(Energies(), ElementsAre(4, 1));
	// Both shares, 500 and 250, go beyond the limit, so each hero stops at 100.
	Squad.ReceiveSkillEnergy(500);
	EXPECT_THAT(Energies(), ElementsAre(100, 100));
	Squad.SpendSkillEnergy(40);
	EXPECT_THAT(Energies(), ElementsAre(60, 100));
	Squad.SetSelectedMemberHealth(0);
	Squad.ReceiveSkillEnergy(10);
	// Spending touches the selected hero alone and ends at 0, even while he is dead.
	Squad.SpendSkillEnergy(70);
	EXPECT_THAT(Energies(), ElementsAre(0, 100));
}

TEST_F(HeroesSquad, MakesRoomForALentHero)
{
	EXPECT_EQ(Squad.TryAddTemporaryMember(vuvaVor), UpdateSquadResponse::CharacterLocked);
	// Lending needs a hero whom the player has at least for a time; without this the answer is
	// CharacterLocked.
	Give(TemporaryCharacterContent(vuvaVor, 1));
	Squad.ReceiveSkillEnergy(10);
	EXPECT_EQ(Squad.TryAddTemporaryMember(vuvaVor), UpdateSquadResponse::Success);
	EXPECT_THAT(Shown(), ElementsAre(vuvaVor));
	EXPECT_EQ(Squad.SelectedMember().CharacterId(), korvex); // until the mission switches
	Squad.TrySelectMember(vuvaVor);

	// The heroes go first and the squad after them, the same order as in the other tests of
	// lending.
	Heroes.RemoveAllTemporary();
	Squad.RemoveAllTemporary();
	EXPECT_THAT(Shown(), ElementsAre(korvex, varu));
	// The energy earned before the lending, 10 and 5, isn't brought back.
	EXPECT_THAT(Energies(), ElementsAre(0, 0));
	EXPECT_THAT(Selections, ElementsAre(vuvaVor, korvex));
	Squad.RemoveAllTemporary(); // nobody is lent
	EXPECT_EQ(Selections.size(), 2u);
}

TEST_F(HeroesSquad, KeepsItsHeroIfTheLentOneNeverPlayed)
{
	// Ruved is owned but no member, so the squad can't return to him although he is saved as the
	// previous hero.
	Give(CharacterContent(CharacterId::Ruved, 1)); // who isn't in the squad
	for (CharacterId previous : {CharacterId(), CharacterId(""), CharacterId::Ruved}) // some as in games of older clients
	{
		State().CharacterSet->PreviousSelectedCharacter = previous;
		// Makes the squad start again from the previous hero that was just written.
		dynamic_cast<INeedInitialize&>(Squad).Initialize();
		Give(TemporaryCharacterContent(vuvaVor, 1));
		Squad.TryAddTemporaryMember(vuvaVor);
		Heroes.RemoveAllTemporary();
		Squad.RemoveAllTemporary();
		EXPECT_EQ(Squad.SelectedMember().CharacterId(), korvex);
		// Takes the selections out for the next round; each round announces korvex exactly once.
		EXPECT_THAT(std::exchange(Selections, {}), ElementsAre(korvex));
	}
}

TEST_F(HeroesSquad, ShowsAMemberThatIsLentAsItIs)
{
	Squad.ReceiveSkillEnergy(10);
	// Varu is owned, so he can be lent without a temporary content. He keeps his 5, the half of
	// 10, and the saved members stay two.
	Squad.TryAddTemporaryMember(varu);
	EXPECT_THAT(Shown(), ElementsAre(varu));
	EXPECT_THAT(Energies(), ElementsAre(5));
	EXPECT_EQ(State().HeroesSquad->Members.Count(), 2);
}

TEST_F(HeroesSquad, GoesOnWithTheHeroWhoWasThereBeforeTheLending)
{
	Squad.TrySelectMember(varu);
	Squad.TryAddTemporaryMember(varu); // whom he plays anyway
	Squad.RemoveAllTemporary();
	EXPECT_EQ(Squad.SelectedMember().CharacterId(), varu);

	Give(TemporaryCharacterContent(vuvaVor, 12));
	Squad.TryAddTemporaryMember(vuvaVor);
	Squad.TrySelectMember(vuvaVor);
	// The hero becomes the player's own while he is still lent: he joins the saved members at once
	// but is shown a single time.
	Give(CharacterContent(vuvaVor, 1));
	EXPECT_EQ(Squad.TryAddMember(vuvaVor), UpdateSquadResponse::Success);
	EXPECT_THAT(Shown(), ElementsAre(vuvaVor)) << "once, or nobody would see that all are dead";
	Heroes.RemoveAllTemporary();
	Squad.RemoveAllTemporary();
	EXPECT_THAT(Shown(), ElementsAre(korvex, varu, vuvaVor));
	// Varu was selected before the lending, so he comes back even though vuvaVor may now stay in
	// the squad.
	EXPECT_EQ(Squad.SelectedMember().CharacterId(), varu);
}

TEST_F(HeroesSquad, KnowsWhoHasAnUltimate)
{
	EXPECT_FALSE(Squad.SelectedMember().HasUltimate());
	Give(SkillContent(SkillId("KorvexWebStorm"), 1));
	EXPECT_TRUE(Squad.SelectedMember().HasUltimate());
}

TEST_F(HeroesSquad, LeavesOutRetiredHeroes)
{
	// The second hero of the config is varu. Hiding him takes him out of the squad shown, but his
	// saved entry remains.
	Config().CharacterSet[1]->IsHidden = true;
	dynamic_cast<INeedInitialize&>(Squad).Initialize();
	EXPECT_THAT(Shown(), ElementsAre(korvex));
	EXPECT_EQ(State().HeroesSquad->Members.Count(), 2);
}

TEST_F(HeroesSquad, HasWhoIsSelected)
{
	// Korvex is still the selected hero, so Initialize puts him back, behind those who are left.
	State().HeroesSquad->Members.RemoveAll([](const auto& member) { return member->CharacterId == korvex; });
	dynamic_cast<INeedInitialize&>(Squad).Initialize();
	EXPECT_EQ(Squad.SelectedMember().CharacterId(), korvex);
	EXPECT_THAT(Shown(), ElementsAre(varu, korvex));
}

TEST(HeroesSquadBeforeTheGame, IsntReady)
{
	TestMetagame game;
	EXPECT_FALSE(game.Squad.IsInitialized());
	EXPECT_EQ(ErrorOf([&] { game.Squad.Members(); }), "The hero squad isn't initialized yet");
}
