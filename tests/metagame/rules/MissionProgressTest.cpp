/*
 * Checks how campaign levels, side missions and districts record progress and report it back. Each
 * test builds its own TestMetagame, changes progress through the rule objects and reads it again
 * from them or from the raw state beneath. The campaign level is the common input: side missions
 * are added to it for the combined level, and districts unlock by it. A progress object works on
 * the game's own state, so a change made through one is visible through another fetched later.
 */
#include "base/records/Json.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/info/IDistrictInfo.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/rules/districts/District.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/state/DistrictSetState.h"
#include "metagame/state/SideMissionProgressState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

TEST(CampaignsProgress, KeepsTheLastReward)
{
	TestMetagame game;
	CampaignProgress campaign = game.Campaign.Get();
	EXPECT_EQ(campaign.CurrentLevel(), 1);
	EXPECT_THAT(campaign.LastRegularReward(), IsEmpty());

	Contents reward = {
		std::make_shared<ResourceContent>(Make<Cash>(100)),
		std::make_shared<SkillContent>(SkillId("KorvexWebStrike"), 1),
		std::make_shared<ResourceContent>(Make<Cash>(50)),
	};
	// The two cash rewards are merged, 100 + 50 = 150, and come after the skill, so two items
	// remain and the first one matches reward[1].
	campaign.CompleteLevel(reward, true);
	EXPECT_EQ(game.Campaign.Get().LevelsCompleted(), 1);
	EXPECT_TRUE(campaign.IsLastCompletedLevelBoss());
	std::vector<ContentItem> items = campaign.LastRegularReward();
	ASSERT_EQ(items.size(), 2u); // the skill, then all cash
	EXPECT_TRUE(items[0].Content->IsMatch(*reward[1]));
	EXPECT_EQ(campaign.GetLastRegularResourceReward<Cash>().Amount.Value(), 150);
	// A resource that the reward lacks comes back as an amount of 0, not as an error.
	EXPECT_EQ(campaign.GetLastRegularResourceReward<HeroToken>().Amount.Value(), 0);

	// An empty reward replaces the last one, so the older reward can't be read a second time.
	campaign.CompleteLevel({}, false);
	EXPECT_THAT(campaign.LastRegularReward(), IsEmpty());
}

TEST(CampaignsProgress, CountsSideMissionsWhereTheyMatter)
{
	TestMetagame game;
	game.Campaign.Get().SetLevel(7);
	for (int i = 0; i < 3; ++i)
		game.SideMissions.Get().CompleteMission(MissionChainId("CourierRun"));
	EXPECT_EQ(game.Levels.CurrentLevel(), 7);
	EXPECT_EQ(game.Levels.LevelsCompleted(), 6);
	// The three side missions are added to the current level, 7 + 3 = 10, not to the 6 completed
	// ones.
	EXPECT_EQ(game.Levels.CurrentCampaignPlusSideLevel(), 10);

	game.Session.IncrementLevelInSession();
	EXPECT_EQ(game.Session.GetLevelInSession(), 1);
	EXPECT_THAT(game.Told(), ElementsAre("Save"));
}

TEST(SideMissions, AreCountedByChain)
{
	TestMetagame game;
	SideMissionProgress progress = game.SideMissions.Get();
	MissionChainId courier("CourierRun"), cargo("LostCargo");

	// Attempts are kept in a list indexed by mission number. It grows as needed and fills gaps
	// with 0: mission 5 stretches it to six entries, with ones at 1, 3 and 5. Numbers past the end
	// and chains without a list read as 0.
	for (int mission : {3, 1, 5})
		progress.SpawnMission(courier, mission);
	EXPECT_THAT(game.State().SideMissionProgress->MissionsAttemptAmountSet.Find(courier)->Items(),
		ElementsAre(0, 1, 0, 1, 0, 1));
	EXPECT_EQ(progress.GetSpawnAmount(courier, 3), 1);
	EXPECT_EQ(progress.GetSpawnAmount(courier, 9), 0);
	EXPECT_EQ(progress.GetSpawnAmount(cargo, 0), 0);

	progress.SelectChain(courier);
	EXPECT_EQ(progress.CurrentChainId(), courier);
	progress.CompleteMission(courier);
	// Completing a mission clears the current chain, while the last accepted chain stays known.
	EXPECT_TRUE(progress.CurrentChainId().IsMissing());
	EXPECT_EQ(progress.LastAcceptedChainId(), courier);
	EXPECT_EQ(progress.LastCompletedChainId(), courier);
	EXPECT_EQ(progress.GetCompleteMissionAmount(courier), 1);
	EXPECT_EQ(progress.GetCompleteMissionAmount(cargo), 0);

	progress.ResetAllProgress();
	EXPECT_EQ(progress.GetCompleteMissionAmount(courier), 0);
	// The reset clears the counts by chain but leaves the total of completed missions at 1.
	EXPECT_EQ(progress.LevelsCompleted(), 1);
}

TEST(Districts, OpenWithTheCampaign)
{
	TestMetagame game;
	DistrictId retired("Docks");
	for (DistrictId id : {DistrictId::Business, retired, DistrictId::Chinatown})
		game.State().DistrictSet->Districts.Add(Make<DistrictState>(id));
	// The state holds three districts, but Docks is left out of the result, so Chinatown moves up
	// to index 1.
	std::vector<District> districts = game.Districts.GetAllDistricts();
	ASSERT_EQ(districts.size(), 2u);
	EXPECT_TRUE(districts[0].IsUnlocked());
	EXPECT_FALSE(districts[1].IsUnlocked());
	game.Campaign.Get().SetLevel(10);
	EXPECT_TRUE(game.Districts.GetDistrict(DistrictId::Chinatown).IsUnlocked());
	EXPECT_EQ(districts[1].DistrictInfo().Id, DistrictId::Chinatown);

	// An unknown id and an empty id are refused with different errors.
	EXPECT_EQ(ErrorOf([&] { game.Districts.GetDistrict(DistrictId("Harbor")); }),
		"Can't get district with id Harbor");
	EXPECT_EQ(ErrorOf([&] { game.Districts.GetDistrict(DistrictId("")); }),
		"Argument 'districtId' can't be empty.");
}
