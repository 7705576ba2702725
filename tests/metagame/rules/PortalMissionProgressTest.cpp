/*
 * Checks when a portal mission may be activated and what is counted once it ends. Activation goes
 * through the service, while the progress is fetched anew from its provider for each question.
 * Without the timer, a portal needs two more levels since the last one, with campaign and side
 * missions added together. With it, portals can follow each other at the same level.
 */
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/IPortalMissionProgressProvider.h"
#include "metagame/rules/missions/IPortalMissionProgressService.h"
#include "metagame/rules/missions/PortalMissionProgress.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Portals : testing::Test, TestMetagame
{
	Portals() { StartNewGame(); }

	PortalMissionProgress Progress() { return Get<IPortalMissionProgressProvider>().Get(); }
	IPortalMissionProgressService& Missions() { return Get<IPortalMissionProgressService>(); }
	bool CanOpen() { return Missions().CanActivateMission(false); }
};

} // namespace

TEST_F(Portals, OpenWithEveryOtherLevel)
{
	Campaign.Get().SetLevel(13);
	EXPECT_FALSE(CanOpen());
	Campaign.Get().SetLevel(14);
	Told();
	Missions().ActivateMission(4, false);
	EXPECT_TRUE(Progress().HasActiveMission());
	EXPECT_EQ(Progress().LastActivatedMissionIndex(), 4);
	Missions().CompleteMission();
	EXPECT_THAT(Told(), ElementsAre("Save", "Save"));

	Campaign.Get().SetLevel(15);
	EXPECT_FALSE(CanOpen());
	// 15 + 1 side mission makes 16, two above the 14 at which the last portal was activated.
	SideMissions.Get().CompleteMission(MissionChainId("CourierRun"));
	EXPECT_TRUE(CanOpen()) << "side missions count";

	Missions().ActivateMission(5, false);
	Missions().FailMission();
	EXPECT_FALSE(CanOpen()) << "a lost one counts like a won one";
	// The next portal depends on activations, not on wins, so the lost one counts among the 2 here
	// but not among the completed.
	EXPECT_EQ(Progress().ActivatedMissionsCount(), 2);
	EXPECT_EQ(Progress().CompletedMissionsCount(), 1);
}

TEST_F(Portals, OpenByTimeForThoseWhoRoam)
{
	Campaign.Get().SetLevel(15);
	EXPECT_FALSE(Missions().CanActivateMission(true));
	Campaign.Get().SetLevel(16);
	// The second activation would throw if the timer mode also waited for levels.
	for (int portal = 0; portal < 2; ++portal)
	{
		Missions().ActivateMission(portal, true);
		Missions().CompleteMission();
	}
}

TEST_F(Portals, OpenOneAtATime)
{
	Campaign.Get().SetLevel(16);
	Missions().ActivateMission(0, false);
	Told();
	// While a portal is active, neither mode lets another start, and the refusal neither saves nor
	// signals anything.
	for (bool isOnTimer : {false, true})
		EXPECT_EQ(ErrorOf([&] { Missions().ActivateMission(1, isOnTimer); }), "Can't activate portal mission now");
	EXPECT_THAT(Told(), IsEmpty());

	// The cheat skips that check and replaces portal 0, which hasn't ended yet.
	Missions().ActivateMissionByCheat(1);
	EXPECT_EQ(Progress().LastActivatedMissionIndex(), 1);
}
