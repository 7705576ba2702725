/*
 * Checks in a whole game that a dead hero lives again once he is healed and the offer to revive
 * him has failed, at two moments when no mission is in progress. The same death is played twice:
 * right after the mission was completed, and when there is no current mission any more.
 */
#include "game/combat/IDeathHandler.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "tests/app/GameRuns.h"

using namespace rooftop;

struct MissionRestartTest : GameRuns
{
	// He gives up, and everybody is healed.
	static bool LivesAfterDeath(GameRun& run)
	{
		// The player is fetched on each call, since the unit may be another one by the second
		// death.
		IUnit& hero = *run.Get<IPlayerProvider>()->Player();
		IUnitAttributesState& attributes = hero.State().Attributes();
		attributes.TryApply(UnitAttribute::Dying);
		hero.DeathHandler().Death();
		EXPECT_TRUE(attributes.Has(UnitAttribute::Dead));
		run.Get<IHeroesSquadService>()->RestoreSquadHealth();
		run.Engine.Services().Signals().Tell(RevivePlayerFailSignal{});
		// No frame passes after the signal, so he must have risen by the time it has been told.
		return !attributes.Has(UnitAttribute::Dead);
	}
};

TEST_F(MissionRestartTest, WhoeverDiesBetweenMissionsOrWithTheLastBlowLivesInTheNextOne)
{
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	run.Get<ITutorialService>()->AddEvent(TutorialEventId::VisitedHeroesScreenBeforeTutorial); // or the game would tell of it
	const auto missions = run.Get<ICurrentMissionLoopProvider>();
	for (int frame = 0; frame < 1800 && !missions->CurrentMissionLoop(); ++frame)
		run.Engine.Frames(1);
	run.Engine.Frames(120);
	ASSERT_EQ(missions->CurrentMissionLoop()->State(), MissionState::InProgress);
	missions->CurrentMissionLoop()->Complete();
	EXPECT_TRUE(LivesAfterDeath(run));

	// Completing doesn't remove the mission at once. This waits up to 1800 frames until the
	// provider has none, which is the second case.
	for (int frame = 0; frame < 1800 && missions->CurrentMissionLoop(); ++frame)
		run.Engine.Frames(1);
	ASSERT_FALSE(missions->CurrentMissionLoop());
	EXPECT_TRUE(LivesAfterDeath(run));
}
