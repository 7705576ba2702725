/*
 * Follows skins from a counted goal or a reward to the moment they can be obtained and worn. A
 * metric goes through the unlockers in the saved state, which save their progress and tell first
 * that it changed and then, on reaching the target, that the skin is unlocked. Unlocking isn't
 * owning: the skin must still be obtained, and wearing it needs its hero. The tests set progress
 * directly to get close to a target, then write the last metrics.
 */
#include "base/Errors.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/settings/GameSettingsConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/state/CharacterSkinUnlockerSetState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const CharacterSkinId neon("KorvexNeon"), patched("ZuveruzoPatched"),
	eclipse("VuvaVorEclipse"), arctic("RuvedArctic"), gold("VuvaVorGold");

struct SkinUnlockers : testing::Test, TestMetagame
{
	SkinUnlockers()
	{
		StartNewGame();
		Told();
	}

	// Writes to the saved state without telling a signal. A skin that has no goal is passed over
	// silently, so a wrong id shows up only in the checks that follow.
	void SetProgress(CharacterSkinId skinId, int count)
	{
		for (auto& goal : State().CharacterSkinUnlockerSet->GoalUnlockers)
			if (goal->CharacterSkinId == skinId)
				goal->Goal->Current = count;
	}
};

} // namespace

TEST_F(SkinUnlockers, CountWhatIsDoneInPlay)
{
	// The target is 500. The first enemy makes 499, the second 500 and the third 501, so the
	// unlocked signal comes with the second alone.
	SetProgress(patched, 498);
	Metrics.WriteMetric(KillEnemyMetric());
	EXPECT_THAT(Told(), ElementsAre("Save", "CharacterSkinGoalChangedSignal"));
	EXPECT_FALSE(SkinShop.CanObtainSkin(patched));
	Metrics.WriteMetric(KillEnemyMetric());
	EXPECT_THAT(Told(), ElementsAre("Save", "CharacterSkinGoalChangedSignal", "CharacterSkinUnlockedSignal"));
	EXPECT_TRUE(SkinShop.CanObtainSkin(patched)); // though Zuveruzo isn't there
	Metrics.WriteMetric(KillEnemyMetric());
	EXPECT_THAT(Told(), ElementsAre("Save", "CharacterSkinGoalChangedSignal"));

	// No goal counts this box, so there isn't even a Save.
	Metrics.WriteMetric(OpenLootBoxMetric{LootBoxType::Dwarf});
	EXPECT_THAT(Told(), IsEmpty());
}

TEST_F(SkinUnlockers, TellOfDeferredSkinsFirst)
{
	Config().GameSettings->SkinObtainType = SkinObtainType::HeroWithSkins;
	// Both skins are one arena short of their goals, so a single metric completes the two
	// together.
	SetProgress(eclipse, 4);
	SetProgress(arctic, 9);
	Config().CharacterSkinUnlockerSet->GetCharacterSkinUnlockerConfig(arctic).IsDeferredSkinDisplay = true;
	Heard<CharacterSkinGoalChangedSignal> changed(*this);
	Heard<CharacterSkinUnlockedSignal> unlocked(*this);
	Metrics.WriteMetric(CompleteArenaMetric{ArenaId("Snow")});
	// The change is told once for both skins, but the unlocking is told in two signals, with the
	// deferred skin ahead although it comes second in the change.
	EXPECT_THAT(changed, ElementsAre(CharacterSkinGoalChangedSignal{{eclipse, arctic}}));
	EXPECT_THAT(unlocked,
		ElementsAre(CharacterSkinUnlockedSignal{{arctic}, true},
			CharacterSkinUnlockedSignal{{eclipse}, false}));

	// Under HeroWithSkins, unlocking the skins brought their heroes, though neither skin was
	// given.
	std::vector<CharacterId> heroes;
	for (const std::shared_ptr<Character>& hero : Roster.GetObtained())
		heroes.push_back(hero->Id());
	EXPECT_THAT(heroes, ElementsAre(CharacterId::Korvex, CharacterId::Ruved, CharacterId::VuvaVor));
}

TEST_F(SkinUnlockers, OpenWithARewardOfAProgression)
{
	CharacterSkinProgressionRewardContent reward(gold);
	EXPECT_FALSE(SkinShop.CanObtainSkin(gold));
	EXPECT_NE(Give(reward), nullptr);
	EXPECT_THAT(Told(),
		ElementsAre("Save", "CharacterSkinGoalChangedSignal", "CharacterSkinUnlockedSignal", "Save"));
	// The reward can be given again: the progress goes on and is saved, but the skin isn't
	// unlocked a second time.
	EXPECT_NE(Give(reward), nullptr);
	EXPECT_THAT(Told(), ElementsAre("Save", "CharacterSkinGoalChangedSignal", "Save"));
	// An unlocked skin doesn't make the reward count as owned. That takes the skin itself, as the
	// last check shows.
	EXPECT_FALSE(Rewards.HasUniqueContent(reward));

	// It could be bought, so it doesn't count as given, but it is there.
	EXPECT_EQ(Give(CharacterSkinContent(gold)), nullptr);
	EXPECT_TRUE(Skins.Get().HasSkin(gold));
	EXPECT_TRUE(Rewards.HasUniqueContent(reward));
}

TEST_F(SkinUnlockers, KeepWhatIsSaved)
{
	EXPECT_EQ(State().CharacterSkinUnlockerSet->GoalUnlockers.Count(), 7);
	EXPECT_EQ(State().CharacterSkinUnlockerSet->ProgressionRewardUnlockers.Count(), 2);
	// Refreshing finds the saved unlockers and adds no second one for the same skin.
	SkinShop.RefreshSkinUnlockers();
	EXPECT_EQ(State().CharacterSkinUnlockerSet->GoalUnlockers.Count(), 7);
}

TEST_F(SkinUnlockers, LeaveTheOthersForSale)
{
	EXPECT_FALSE(SkinShop.CanObtainSkin(neon)); // is given on a day of the calendar
	EXPECT_FALSE(SkinShop.CanObtainSkin(night)); // comes with an offer of the shop
	const CharacterSkinId stone("VaruStone");
	// Without Varu the skin isn't for sale, and trying to obtain it anyway is an error.
	EXPECT_FALSE(SkinShop.CanObtainSkin(stone));
	EXPECT_EQ(ErrorOf([&] { SkinShop.ObtainSkin(stone); }), "The character's skin VaruStone can't be obtained.");

	Give(CharacterContent(varu, 1));
	// Together with the 100 of a new game this makes 3000, the exact price, which is why the
	// wallet ends at 0.
	Wallet.AddCash(Cash(2900));
	Told();
	SkinShop.ObtainSkin(stone);
	SkinShop.SelectSkin(stone);
	EXPECT_THAT(Told(),
		ElementsAre("CashFlowAnalyticSignal", "Save", "CharacterSkinObtainedSignal", "Save", "Save",
			"CharacterSkinSelectedSignal"));
	EXPECT_EQ(Wallet.GetCash().Amount.Value(), 0);
	EXPECT_EQ(Roster.Get(varu)->CurrentSkin(), stone);
	// An owned skin can't be obtained again.
	EXPECT_FALSE(SkinShop.CanObtainSkin(stone));

	const CharacterSkinId torn("RuvedTorn");
	// The set takes a skin without asking for its hero, which leads to one that is owned but can't
	// be worn.
	Skins.Get().AddSkin(torn);
	EXPECT_FALSE(SkinShop.CanSelectSkin(torn)); // without Ruved
	EXPECT_EQ(ErrorOf([&] { SkinShop.SelectSkin(torn); }), "Can't get character for skin RuvedTorn");
}
