/*
 * Plays through the battle pass in a full test game: earning experience, collecting rewards on the
 * free and premium tracks, and advertising the pass. Tests set the experience in the state
 * directly and let written metrics or the sequence service do the rest. Pass() then describes the
 * outcome, while signals and cash show the side effects. The expected levels and sums come from
 * the game's configuration.
 */
#include "base/records/Json.h"
#include "base/records/Print.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/contents/BattlePassContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/info/ICharacterSkinInfo.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/progress/IProgressionCounterInfo.h"
#include "metagame/state/BattlePassState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const BattlePassSequenceId freeTrack = BattlePassSequenceId::Free, premiumTrack = BattlePassSequenceId::Premium;
const ProgressionCounterId killEnemies("KillEnemies");

// A new game whose first mission is over, so that the pass is open.
struct BattlePassProgress : testing::Test, TestMetagame
{
	BattlePassProgress()
	{
		StartNewGame();
		Campaign.Get().SetLevel(2);
		Told();
	}

	// Writes past the rules, so no level change or signal follows until a metric is counted.
	void SetExperience(int experience) { State().BattlePassState->Experience = experience; }
	// Goes through the metrics, the same way experience is earned in play.
	void KillIn(DistrictId district) { Metrics.WriteMetric(KillEnemyMetric{district}); }

	// Taken anew each time, so that it shows the state after the last step.
	BattlePass Pass() { return Get<IBattlePassProvider>().Get(); }
	IBattlePassSequenceService& Rewards() { return Get<IBattlePassSequenceService>(); }
};

} // namespace

TEST_F(BattlePassProgress, GrowsWithWhatIsDoneAnywhere)
{
	SetExperience(1980);
	Heard<BattlePassLevelChangedSignal> levels(*this);
	// A kill without a district counts as well. It brings 1980 exactly to the start of level 1, as
	// the 0 experience in that level shows.
	KillIn(DistrictId());
	EXPECT_THAT(Told(), ElementsAre("Save", "CharacterSkinGoalChangedSignal", // skins come first
		"BattlePassCounterExperienceEarnedSignal", "BattlePassExperienceChangedSignal",
		"BattlePassLevelChangedSignal", "Save"));
	EXPECT_THAT(levels, ElementsAre(BattlePassLevelChangedSignal{0, 1, killEnemies}));
	EXPECT_EQ(Pass().LevelInfo(), (ProgressionLevelInfo{1, 0, 4000, false}));

	// Going back to campaign level 1 closes the pass, so this second kill leaves the counter at 1.
	Campaign.Get().SetLevel(1);
	KillIn(DistrictId::Business);
	EXPECT_EQ(Pass().GetCounter(killEnemies)->Current(), 1) << "it isn't open yet";
}

TEST_F(BattlePassProgress, EndsWithTheLastLevel)
{
	// The mission brings the pass to its end at 420000. The kill after it adds nothing, so only
	// one change is heard.
	SetExperience(419'900);
	Heard<BattlePassExperienceChangedSignal> changes(*this);
	Metrics.WriteMetric(CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, {}});
	KillIn(DistrictId::Business);
	ASSERT_EQ(changes.size(), 1u);
	EXPECT_EQ(Print(changes[0]), "BattlePassExperienceChangedSignal { OldExperience = 419900, NewExperience = 420000, "
		"ProgressionCounterId = CompleteCampaignMissions }");
	EXPECT_TRUE(Pass().LevelInfo().IsMaxLevel);
}

TEST_F(BattlePassProgress, GivesEachRewardOnceAndInAnyOrder)
{
	// Enough for level 3 but not for level 4.
	SetExperience(12'000);
	Heard<CashFlowAnalyticSignal> flows(*this);
	int cash = CashInHand();
	Rewards().CollectReward(freeTrack, 3);
	EXPECT_EQ(CashInHand(), cash + 200);
	ASSERT_EQ(flows.size(), 1u);
	EXPECT_EQ(flows[0].Source + " " + flows[0].Details, "BattlePass 3");
	EXPECT_TRUE(Rewards().GetReward(freeTrack, 3).IsCollected);

	// Reward 3 was taken before 1 and 2, so the current one is still 1. Searching on from 2 finds
	// 3 collected and 4 out of reach, and starts over at 1.
	BattlePassSequence track = Pass().GetSequence(freeTrack);
	EXPECT_FALSE(track.CanCollectReward(3));
	EXPECT_FALSE(track.CanCollectReward(4)) << "the level isn't reached";
	EXPECT_EQ(track.CurrentRewardLevel(), 1);
	EXPECT_EQ(track.FindNextRewardLevel(2), 1);

	// The whole state is compared as a document, so a refused collection may not leave even a
	// small change.
	std::string before = WriteDocument(State());
	EXPECT_EQ(ErrorOf([&] { Rewards().CollectReward(freeTrack, 3); }), "Can't collect current reward now.");
	EXPECT_EQ(WriteDocument(State()), before);
}

TEST_F(BattlePassProgress, GivesCashForAGadgetThatIsThere)
{
	SetExperience(420'000);
	// Reward 2 holds this gadget. As the player has it already, the alternate label, the smaller
	// icon and the cash are used instead.
	Give(GadgetContent(GadgetId("WebShot")));
	BattlePassRewardInfo reward = Rewards().GetReward(freeTrack, 2);
	EXPECT_EQ(reward.LocalizedRewardLabelKey, LocalizationId("Reward/Cash"));
	EXPECT_EQ(reward.IconScale, 0.75f);

	int cash = CashInHand();
	Rewards().CollectReward(freeTrack, 2);
	EXPECT_EQ(CashInHand(), cash + 200);

	for (const BattlePassRewardInfo& other : Rewards().GetRewards(freeTrack))
		if (!other.IsCollected)
			Rewards().CollectReward(freeTrack, other.Level);
	// The free track is used up and the premium one isn't bought. A further attempt now gets the
	// message for an exhausted track, not the one for a single reward.
	EXPECT_EQ(Pass().FindMinimumRewardLevel(), 21);
	EXPECT_EQ(ErrorOf([&] { Rewards().CollectReward(freeTrack, 2); }),
		"Can't get reward. All rewards has been collected.");
}

TEST_F(BattlePassProgress, IsntPaidForWhatIsCheaperElsewhere)
{
	// Goes through the premium rewards that are skins. For each, the cash paid instead must equal
	// the skin's own price, or owning it beforehand would gain or lose money.
	for (const BattlePassConfig& level : Records(Pass().GetSequence(premiumTrack).AllRewards()))
		if (const auto* suit = dynamic_cast<const CharacterSkinContent*>(level.MainRewardContent->Content.Get()))
		{
			const auto* price = dynamic_cast<const ResourcePrice*>(
				Get<ICharacterSkinConfiguration>().GetCharacterSkinInfo(suit->CharacterSkinId).Price.Get());
			const auto* instead = dynamic_cast<const ResourceContent*>(level.AlternateRewardContent->Content.Get());
			// A null here means that the price or the substitute isn't cash-like; stopping at once
			// avoids following it below.
			ASSERT_TRUE(price && price->FindResource<Cash>() && instead) << suit->CharacterSkinId.View();
			EXPECT_EQ(price->FindResource<Cash>()->Amount.Value(), instead->Resource->Amount.Value()) << suit->CharacterSkinId.View();
		}
}

TEST_F(BattlePassProgress, HasASecondTrackForBuyers)
{
	// The first showing is remembered in the state, hence the save; the second changes nothing and
	// saves nothing.
	EXPECT_TRUE(Rewards().TryShowPromoPopup());
	EXPECT_THAT(Told(), ElementsAre("Save"));
	EXPECT_FALSE(Rewards().TryShowPromoPopup()) << "it is advertised once";
	EXPECT_THAT(Told(), IsEmpty());

	SetExperience(2000);
	Rewards().CollectReward(freeTrack, 1);
	// Level 2 is named although 2000 experience only reaches level 1, so this looks for
	// uncollected rewards, not for reachable ones.
	EXPECT_EQ(Pass().FindMinimumRewardLevel(), 2);
	Give(BattlePassContent());
	// Buying the pass adds a track whose first reward is still waiting, so the minimum falls back
	// to 1 until that is collected too.
	EXPECT_EQ(Pass().FindMinimumRewardLevel(), 1);
	Rewards().CollectReward(premiumTrack, 1);
	EXPECT_EQ(Pass().FindMinimumRewardLevel(), 2);

	// Clears the reminder, so that the refusal can only come from the pass being owned.
	State().BattlePassState->HasPromoBeenShown = false;
	EXPECT_FALSE(Rewards().TryShowPromoPopup()) << "there is nothing left to sell";
}
