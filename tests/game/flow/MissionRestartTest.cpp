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
#include "tests/app/GameRuns.h"

using namespace rooftop;

struct MissionRestartTest : GameRuns {};

TEST_F(MissionRestartTest, WhoeverDiesWithTheLastBlowLivesInTheNextMission)
{
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	const auto missions = run.Get<ICurrentMissionLoopProvider>();
	for (int frame = 0; frame < 1800 && !missions->CurrentMissionLoop(); ++frame)
		run.Engine.Frames(1);
	run.Engine.Frames(120);
	ASSERT_EQ(missions->CurrentMissionLoop()->State(), MissionState::InProgress);

	IUnit& hero = *run.Get<IPlayerProvider>()->Player();
	IUnitAttributesState& attributes = hero.State().Attributes();
	missions->CurrentMissionLoop()->Complete();
	attributes.TryApply(UnitAttribute::Dying);
	hero.DeathHandler().Death();
	ASSERT_TRUE(attributes.Has(UnitAttribute::Dead));
	run.Get<IHeroesSquadService>()->RestoreSquadHealth(); // as the window does when he gives up
	run.Engine.Services().Signals().Tell(RevivePlayerFailSignal{});
	EXPECT_FALSE(attributes.Has(UnitAttribute::Dead));
}
