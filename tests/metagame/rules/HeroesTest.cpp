/*
 * Follows heroes from the content that brings them to their selection, growth, lending and
 * unlocking. Content given to the game creates or changes saved characters; the roster hands out
 * one shared object for a hero, and selection and unlocking work on the same saved state. Hiding a
 * hero in the config leaves that state alone but takes him out of what the roster, the selection
 * and the unlock sequence offer. Many tests therefore check both what the rules answer and what is
 * still saved.
 */
#include "base/Errors.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/rewards/ContentPackConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/info/ICharacterUnlockItemInfo.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/CharacterUnlock.h"
#include "metagame/rules/heroes/ICharacterUnlockPartsApplier.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/PlayerState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct PlayersHeroes : testing::Test, TestMetagame
{
	PlayersHeroes()
	{
		StartNewGame();
		Told();
	}

	CharacterSetState& Saved() { return *State().CharacterSet; }

	// Ids in the order of the roster; lent heroes are among them, retired ones aren't.
	std::vector<CharacterId> Had() const
	{
		std::vector<CharacterId> heroes;
		for (const std::shared_ptr<Character>& hero : Roster.GetObtained())
			heroes.push_back(hero->Id());
		return heroes;
	}

	// Hides one hero and keeps those hidden that were so before. The saved state isn't touched.
	void Retire(CharacterId hero)
	{
		for (Owned<CharacterConfig>& config : Config().CharacterSet)
			config->IsHidden = config->IsHidden || config->Id == hero;
	}
};

} // namespace

TEST(NewGame, StartsWithItsHero)
{
	TestMetagame game;
	// Listens before the game starts, as the signal is sent while it is being created.
	Heard<CharacterObtainedSignal> heroes(game);
	game.StartNewGame();
	EXPECT_EQ(heroes.size(), 1u);

	std::shared_ptr<Character> hero = game.Heroes.GetSelected();
	EXPECT_EQ(hero->Id(), korvex);
	EXPECT_EQ(hero->Level(), 1);
	EXPECT_EQ(hero->CurrentSkin(), CharacterSkinId("KorvexDefault"));
	EXPECT_TRUE(game.Skins.Get().HasSkin(hero->CurrentSkin()));
	EXPECT_TRUE(game.SkillShop.IsObtained(SkillId("KorvexCombo")));
	EXPECT_EQ(game.Wallet.GetCash().Amount.Value(), 100);
	EXPECT_TRUE(game.State().IsNewFeatureScreenShown);
	// Just the beginning is fixed; what follows it isn't checked.
	EXPECT_EQ(game.State().Player->Nickname.View().substr(0, 6), "Player");

	game.Wait(Duration::FromHours(5));
	EXPECT_EQ(game.Get<IGameService>().TimeSinceGameCreated(), Duration::FromHours(5));
}

TEST(NewGame, IsntStoredIfItsContentCantBeDrawn)
{
	TestMetagame game;
	game.StartNewGame();
	game.Give(CharacterContent(varu, 1));
	// Without the starting pack the new game can't be put together. The error comes before
	// anything is saved, and the old game, Varu included, goes on.
	game.Config().ContentPackSet.Clear();
	game.Told();
	EXPECT_EQ(ErrorOf([&] { game.StartNewGame(); }), "Can't find ContentPackConfig with id StartGame");
	EXPECT_THAT(game.Told(), IsEmpty());
	EXPECT_TRUE(game.Heroes.CanSelect(varu));
}

TEST(NewGame, ForgetsTheOneBefore)
{
	TestMetagame game;
	game.StartNewGame();
	// Kept across the new game to show that the roster makes a new object, not the old one with
	// its level reset.
	std::shared_ptr<Character> former = game.Heroes.GetSelected();
	former->LevelUp();
	game.SkillShop.Obtain(SkillId("KorvexWebStrike"), true);

	game.StartNewGame();
	EXPECT_NE(game.Heroes.GetSelected(), former);
	EXPECT_EQ(game.Heroes.GetSelected()->Level(), 1);
	EXPECT_FALSE(game.SkillShop.IsObtained(SkillId("KorvexWebStrike")));
}

TEST_F(PlayersHeroes, AreOneObjectEach)
{
	// Give returns what was really given, or null if it brought nothing new.
	EXPECT_NE(Give(CharacterContent(varu, 3)), nullptr);
	EXPECT_THAT(Told(), ElementsAre("CharacterObtainedSignal", "Save"));
	std::shared_ptr<Character> hero = Roster.Get(varu);
	EXPECT_EQ(Roster.Find(CharacterSkinId("VaruStone")), hero);
	EXPECT_EQ(Roster.Find(SkillId("VaruSlam")), hero);
	EXPECT_EQ(Roster.Find(GadgetId("BrassKnuckles")), hero);
	EXPECT_EQ(Roster.Find(SkillId("WebShotGadget")), nullptr); // no hero's skill

	// Giving him a second time neither raises his level from 3 to 5 nor announces him again,
	// though the game is still saved.
	EXPECT_EQ(Give(CharacterContent(varu, 5)), nullptr);
	EXPECT_THAT(Told(), ElementsAre("Save"));
	EXPECT_EQ(hero->Level(), 3);
	EXPECT_EQ(Heroes.GetSelected()->Id(), korvex);
	// One entry for Korvex and one for Varu; the second gift added none.
	EXPECT_EQ(Saved().CharacterHealthSet.Count(), 2);
}

TEST_F(PlayersHeroes, BringTheirSkillsAsSoonAsTheyAreLookedAt)
{
	EXPECT_EQ(Roster.GetAll().size(), 7u);
	// Looking has an effect: Get makes the hero's object, and with it his default skin and first
	// skill are there, though he himself isn't obtained. Finding him by a skill still fails, since
	// that goes by obtained heroes.
	EXPECT_FALSE(Roster.Get(varu)->IsObtained());
	EXPECT_EQ(Roster.Find(SkillId("VaruSlam")), nullptr);
	EXPECT_TRUE(SkillShop.IsObtained(SkillId("VaruCombo")));
	EXPECT_TRUE(Skins.Get().HasSkin(CharacterSkinId("VaruDefault")));
	EXPECT_THAT(Had(), ElementsAre(korvex));
}

TEST_F(PlayersHeroes, GrowUpToTheirLastLevel)
{
	std::shared_ptr<Character> hero = Heroes.GetSelected();
	EXPECT_FALSE(hero->LevelUpPrice().IsZero());
	while (hero->CanLevelUp())
		hero->LevelUp();
	EXPECT_EQ(hero->Level(), 10);
	EXPECT_TRUE(hero->LevelUpPrice().IsZero());
	// A level beyond the last gives the stats of the last one, and the very same object.
	EXPECT_EQ(&hero->GetStats(25), &hero->Stats());
	EXPECT_EQ(ErrorOf([&] { hero->LevelUp(); }), "The character can't level up now");
}

TEST_F(PlayersHeroes, AreSelected)
{
	EXPECT_FALSE(Heroes.CanSelect(varu));
	EXPECT_EQ(ErrorOf([&] { Heroes.Select(varu); }), "The character with id Varu can't be selected now");
	Give(CharacterContent(varu, 1));
	Heroes.Select(varu);
	EXPECT_EQ(Heroes.GetSelected(), Roster.Get(varu));
	// Remembered so that the selection has somewhere to return to when the new hero goes away.
	EXPECT_EQ(Saved().PreviousSelectedCharacter, korvex);
	EXPECT_EQ(ErrorOf([&] { Heroes.Select({}); }), "Argument 'characterId' can't be null.");
}

TEST_F(PlayersHeroes, MayBeLent)
{
	Give(CharacterContent(varu, 1));
	Heroes.Select(varu);
	EXPECT_NE(Give(TemporaryCharacterContent(vuvaVor, 4)), nullptr);
	// Who is there for good can't be lent.
	EXPECT_EQ(Give(TemporaryCharacterContent(varu, 4)), nullptr);
	EXPECT_TRUE(Heroes.IsTemporaryCharacter(vuvaVor));
	EXPECT_THAT(Had(), ElementsAre(korvex, varu, vuvaVor));

	// Makes Varu the previous hero, so he is the one who is selected again when the lent hero
	// leaves.
	Heroes.Select(vuvaVor);
	Told();
	Heroes.RemoveAllTemporary();
	EXPECT_THAT(Told(), ElementsAre("Save"));
	EXPECT_THAT(Had(), ElementsAre(korvex, varu));
	EXPECT_EQ(Heroes.GetSelected()->Id(), varu);
	EXPECT_EQ(Saved().PreviousSelectedCharacter, varu);
	// The health of the lent hero is removed with him, leaving that of Korvex and Varu.
	EXPECT_EQ(Saved().CharacterHealthSet.Count(), 2);
}

TEST_F(PlayersHeroes, StayIfTheyAreGivenWhileTheyAreLent)
{
	Give(TemporaryCharacterContent(varu, 4));
	std::shared_ptr<Character> lent = Roster.Get(varu);
	// The gift turns the loan into a possession: the object and its level 4 stay, and the level 1
	// of the gift is ignored. Removing the lent heroes afterwards no longer affects him.
	EXPECT_NE(Give(CharacterContent(varu, 1)), nullptr);
	Heroes.RemoveAllTemporary();
	EXPECT_EQ(Roster.Get(varu), lent);
	EXPECT_EQ(lent->Level(), 4);
	// The saved entry and the hero's object share one state, so a change through either is seen by
	// both.
	EXPECT_EQ(Saved().Characters[1].Get(), lent->State().get());
}

TEST_F(PlayersHeroes, DontCountOnceTheyAreRetired)
{
	for (CharacterId hero : {varu, vuvaVor})
		Give(CharacterContent(hero, 1));
	// Leaves VuvaVor selected and Varu as the previous one. Both are then retired, so the way back
	// to the previous hero is closed as well and the selection falls to Korvex.
	Heroes.Select(varu);
	Heroes.Select(vuvaVor);
	for (CharacterId hero : {varu, vuvaVor})
		Retire(hero);
	EXPECT_THAT(Had(), ElementsAre(korvex));
	EXPECT_FALSE(Heroes.CanSelect(vuvaVor));
	EXPECT_EQ(Heroes.GetSelected()->Id(), korvex);
	// All three stay in the saved state; they are just no longer counted.
	EXPECT_EQ(Saved().Characters.Count(), 3);
	EXPECT_EQ(ErrorOf([&] { Roster.Get(CharacterId("Nobody")); }),
		"The character with id Nobody does not exists in game");
}

TEST_F(PlayersHeroes, WearTheDefaultSkinInPlaceOfARetiredOne)
{
	// Selecting the retired skin is accepted; it is the reading that falls back to the default.
	Heroes.GetSelected()->SelectSkin(CharacterSkinId("KorvexCarnival"));
	EXPECT_EQ(Heroes.GetSelected()->CurrentSkin(), CharacterSkinId("KorvexDefault"));
}

TEST_F(PlayersHeroes, AreUnlockedInOrder)
{
	auto& sequence = Get<ICharacterUnlockProvider>();
	auto& missionParts = Get<ICharacterUnlockPartsApplier>();
	EXPECT_THAT(sequence.GetCharactersForUnlock(), ElementsAre(varu, vuvaVor, CharacterId::Ruved));
	EXPECT_EQ(sequence.Get().NextCharacter(), varu);
	int level = sequence.Get().GetCampaignLevelRequired(), required = sequence.Get(varu).CharacterPartsRequired;

	// The campaign level is the mission that comes next. At this level the required mission is
	// still open, so no parts are given; at one level more it is completed.
	Campaign.Get().SetLevel(level); // one less is completed
	missionParts.ApplyUnlockParts();
	EXPECT_EQ(Wallet.GetCharacterParts(varu).Amount.Value(), 0);
	Campaign.Get().SetLevel(level + 1);
	missionParts.ApplyUnlockParts();
	int given = Wallet.GetCharacterParts(varu).Amount.Value();
	EXPECT_EQ(given, sequence.Get(varu).CharacterPartsLevelReward);

	EXPECT_EQ(sequence.Get().GetCampaignReward(level, varu)->Amount.Value(), given);
	// The reward goes by the level of the hero who is asked about, even while Varu is the next in
	// line.
	const int later = sequence.Get(vuvaVor).CampaignLevelRequired;
	EXPECT_EQ(sequence.Get().GetCampaignReward(later - 1, vuvaVor)->Amount.Value(), 0) << "whoever comes next";
	EXPECT_EQ(sequence.Get().GetCampaignReward(later, vuvaVor)->Amount.Value(), sequence.Get(vuvaVor).CharacterPartsLevelReward);

	// Together with what was given this makes one part less than required, so the price can't be
	// paid until the single part below.
	Heroes.ApplyUnlockBoost(CharacterParts(varu, required - given - 1));
	EXPECT_FALSE(Heroes.CanUnlockNext());
	EXPECT_EQ(ErrorOf([&] { Heroes.UnlockNext(); }), "Can't pay provided price now");
	Heroes.ApplyUnlockBoost(CharacterParts(varu, 1));
	Give(TemporaryCharacterContent(varu, 1)); // a lent hero is still to be unlocked
	EXPECT_TRUE(Heroes.CanUnlockNext());
	// Spends all the parts, and the lent hero becomes the player's own.
	Heroes.UnlockNext();
	EXPECT_EQ(Wallet.GetCharacterParts(varu).Amount.Value(), 0);
	EXPECT_FALSE(Heroes.IsTemporaryCharacter(varu));
	EXPECT_EQ(sequence.Get().NextCharacter(), vuvaVor);

	// A retired hero is passed over, and the sequence goes on with Ruved.
	Retire(vuvaVor);
	EXPECT_EQ(sequence.Get().NextCharacter(), CharacterId::Ruved);
	Heroes.Unlock(CharacterId::Ruved, ResourcePrice::Zero);
	// With Ruved unlocked and VuvaVor hidden the sequence is at its end, which shows as -1 for the
	// level, null for the parts and an error on unlocking.
	EXPECT_FALSE(Heroes.CanUnlockNext());
	EXPECT_EQ(sequence.Get().GetCampaignLevelRequired(), -1);
	EXPECT_EQ(missionParts.GetCurrentCharacterParts(), nullptr);
	EXPECT_EQ(ErrorOf([&] { Heroes.UnlockNext(); }), "No characters for unlock");
	// Korvex begins with the game and has no place in the sequence.
	EXPECT_EQ(ErrorOf([&] { sequence.Get(korvex); }),
		"Can't find CharacterUnlockSequenceItemState for character id Korvex");
}

TEST_F(PlayersHeroes, CostNothingWithoutBeingUnlocked)
{
	// Neither call may take the 100 cash: the first finds the hero already there, the second fails
	// on the missing config before it pays.
	Heroes.Unlock(korvex, PriceOf(Cash(100))); // who is there already
	EXPECT_EQ(ErrorOf([&] { Heroes.Unlock(CharacterId("Nobody"), PriceOf(Cash(100))); }),
		"Can't find CharacterConfig with id Nobody");
	EXPECT_EQ(Wallet.GetCash().Amount.Value(), 100);
}
