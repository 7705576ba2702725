/*
 * Feeds metrics into a running game and watches how a district's counters, experience and level
 * follow, then collects the rewards those levels open. A kill raises a counter, the counter earns
 * experience, and the experience may raise the level; a Heard list set up before the metric
 * records the signals of one such step. Tests put the experience directly into the saved state to
 * start near a limit, and read the result through a progression fetched anew.
 */
#include "base/records/Print.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/progress/DistrictProgressionConfig.h"
#include "metagame/config/world/DistrictConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/districts/IDistrictService.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/progress/IProgressionCounterInfo.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/DistrictProgressionSetState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

const rooftop::DistrictId business = DistrictId::Business, chinatown = DistrictId::Chinatown;
const ProgressionCounterId kills("KillEnemies");

// A new game without a battle pass, where only Business is open.
struct DistrictProgressions : testing::Test, TestMetagame
{
	DistrictProgressions()
	{
		StartNewGame();
		// While the battle pass is enabled, kills don't count for a district, so it is turned off
		// for the tests to see anything.
		Config().GameFeatures->IsBattlePassEnabled = false;
		Told();
	}

	// Writes past the rules: no signal is sent and nothing is saved. The first saved district is
	// Business.
	void SetExperience(int experience) { State().DistrictProgressionSet->Districts[0]->Experience = experience; }
	void KillIn(DistrictId district) { Metrics.WriteMetric(KillEnemyMetric{district}); }

	DistrictProgression Track(DistrictId district = business)
	{
		return Get<IDistrictProgressionProvider>().GetProgression(district);
	}

	IDistrictProgressionService& Rewards() { return Get<IDistrictProgressionService>(); }
};

} // namespace

TEST_F(DistrictProgressions, GrowWithWhatIsDoneThere)
{
	// A kill is worth 20, so 2990 becomes 3010, which is enough for level 1.
	SetExperience(2990);
	Heard<DistrictProgressionLevelChangedSignal> levels(*this);
	KillIn(business);
	EXPECT_THAT(Told(), ElementsAre("Save", "CharacterSkinGoalChangedSignal", // skins come first
		"DistrictProgressionCounterExperienceEarnedSignal", "DistrictProgressionExperienceChangedSignal",
		"DistrictProgressionLevelChangedSignal", "Save"));
	// The signal names the old level, the new one and the counter that made the difference.
	EXPECT_THAT(levels, ElementsAre(DistrictProgressionLevelChangedSignal{business, 0, 1, kills}));

	// None of the next three kills counts: one is in a closed district, one in no district, and
	// one comes while the battle pass is on. The counter stays at 1 from the first kill.
	KillIn(chinatown); // behind its wall
	KillIn(DistrictId());
	Config().GameFeatures->IsBattlePassEnabled = true;
	KillIn(business);
	EXPECT_EQ(Track().GetCounter(kills)->Current(), 1);
	EXPECT_EQ(Track(chinatown).GetCounter(kills)->Current(), 0);
}

TEST_F(DistrictProgressions, EndWithTheLastLevel)
{
	// The mission fills the last 100 points up to 234000. The kill after it is still announced as
	// earned, but there is no room left, so no second change is signalled.
	SetExperience(233'900);
	Heard<DistrictProgressionCounterExperienceEarnedSignal> earned(*this);
	Heard<DistrictProgressionExperienceChangedSignal> changes(*this);
	Metrics.WriteMetric(CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, business});
	KillIn(business);
	EXPECT_EQ(earned.size(), 2u);
	ASSERT_EQ(changes.size(), 1u);
	EXPECT_EQ(Print(changes[0]),
		"DistrictProgressionExperienceChangedSignal { OldExperience = 233900, NewExperience = 234000, "
		"ProgressionCounterId = CompleteCampaignMissions, DistrictId = Business }");
	EXPECT_TRUE(Track().LevelInfo().IsMaxLevel);
}

TEST_F(DistrictProgressions, OnlyCountUntilTheyAreUnlocked)
{
	// Business itself is open, but its progression now waits for campaign level 2. The counter
	// moves and the 20 points are announced, yet they aren't added to the experience.
	Config().DistrictProgressionSet[0]->CampaignLevelRequiredForUnlock = 2;
	Heard<DistrictProgressionCounterExperienceEarnedSignal> earned(*this);
	KillIn(business);
	EXPECT_THAT(earned, ElementsAre(DistrictProgressionCounterExperienceEarnedSignal{{20, kills}}));
	EXPECT_EQ(Track().GetCounter(kills)->Current(), 1);
	EXPECT_EQ(Track().Experience(), 0);
}

TEST_F(DistrictProgressions, RestWhileTheirDistrictIsNotConfigured)
{
	// Far enough in the campaign for Chinatown to count, so its first kill brings 20.
	Campaign.Get().SetLevel(10);
	KillIn(chinatown);
	// Takes Chinatown out of the config but not out of the saved state: its second kill is
	// ignored, its 20 points stay, and Business goes on counting.
	Config().DistrictSet.TakeAt(1);
	KillIn(chinatown);
	KillIn(business);
	EXPECT_EQ(Track(business).Experience(), 20);
	EXPECT_EQ(Track(chinatown).Experience(), 20);
}

TEST_F(DistrictProgressions, GiveTheirRewardsInAnyOrder)
{
	// Enough for level 5 but not for level 6.
	SetExperience(45'000);
	EXPECT_TRUE(Track().IsRewardNeededWatchAd(5));
	Heard<DistrictProgressionRewardCollectedSignal> collected(*this);
	std::shared_ptr<const IContent> given = Rewards().CollectReward(business, 4);
	EXPECT_THAT(collected, ElementsAre(DistrictProgressionRewardCollectedSignal{{4, given}, business}));
	// Level 4 was taken out of turn, so the lowest reward still waiting is at level 1. The search
	// for the next one goes upwards and starts over from the bottom: after 5 comes 1.
	EXPECT_EQ(Track().CurrentRewardLevel(), 1);
	EXPECT_EQ(Track().FindNextRewardLevel(4), 5);
	EXPECT_EQ(Track().FindNextRewardLevel(5), 1);

	int cash = CashInHand();
	// Level 4 is already collected and level 6 isn't reached; neither refusal may pay anything.
	for (int level : {4, 6})
		EXPECT_EQ(ErrorOf([&] { Rewards().CollectReward(business, level); }), "Can't collect current reward now.");
	EXPECT_EQ(CashInHand(), cash);
}

TEST_F(DistrictProgressions, GiveCashForAHeroWhoIsThere)
{
	SetExperience(234'000);
	Give(CharacterContent(CharacterId::Zuveruzo, 1));
	int cash = CashInHand();
	Rewards().CollectReward(business, 8);
	EXPECT_EQ(CashInHand(), cash + 3000);

	// With the hero gone, a reward worked out afresh would be the hero again. The label has to
	// come from what was recorded at the time of collecting.
	State().CharacterSet->Characters.RemoveAll(
		[](const Owned<CharacterState>& hero) { return hero->Id == CharacterId::Zuveruzo; });
	ProgressionReward reward = Rewards().GetReward(business, 8);
	EXPECT_TRUE(reward.IsCollected);
	EXPECT_EQ(reward.LocalizedRewardLabelKey, LocalizationId("Reward/Cash")) << "that is what was given";

	// Takes level 5 along with the others, so CollectReward doesn't itself insist on the ad that
	// IsRewardNeededWatchAd asks for.
	for (const ProgressionReward& other : Rewards().GetAllRewards(business))
		if (!other.IsCollected)
			Rewards().CollectReward(business, other.Level);
	EXPECT_EQ(Track().CurrentRewardLevel(), 13);
	EXPECT_FALSE(Track().CanCollectAnyRewards());
	EXPECT_FALSE(Track().IsRewardNeededWatchAd(5));
	// With nothing left at all the message differs from the one for a single reward that can't be
	// had.
	EXPECT_EQ(ErrorOf([&] { Rewards().CollectReward(business, 8); }),
		"Can't get reward. All rewards has been collected.");
}
