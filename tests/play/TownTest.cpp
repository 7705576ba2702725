#include "app/testing/IDebugOptionsPanel.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "tests/play/ProgressRun.h"

using namespace rooftop;
using testing::IsEmpty;

// What a player meets who walks through the town.

TEST_F(GameRuns, TheSmokeOfAClosedDistrictHurtsWhoeverGoesIn)
{
	ProgressRun game(Folder);
	IUnit& hero = *game.Get<IPlayerProvider>()->Player();
	hero.Body().Transform().SetPosition({-84, 0.1f, 60});
	game.Frames(120);
	const int health = hero.Health().CurrentHp();
	hero.Body().Transform().SetPosition({105, 0.1f, 0});
	game.Frames(120);
	EXPECT_LT(hero.Health().CurrentHp(), health);
	EXPECT_THAT(game.Complaints(), IsEmpty());
}

TEST_F(GameRuns, FirstAidLiesWhereABossIsFought)
{
	for (const char* start : {"SetLevel = 5; Set Level", ""}) // by the mission before it, and by the login
	{
		SCOPED_TRACE(start);
		ProgressRun game(Folder);
		if (*start)
			game.Get<IDebugOptionsPanel>()->Use(start);
		const SceneObject* firstAid = nullptr;
		for (int second = 0; second < 20 && !firstAid; ++second)
		{
			game.Frames(60);
			firstAid = Scenes::Current().FindObject("FirstAid");
		}
		ASSERT_TRUE(firstAid);
		IUnit& hero = *game.Get<IPlayerProvider>()->Player();
		hero.Health().Subtract(60);
		const int hurt = hero.Health().CurrentHp();
		hero.Body().Transform().SetPosition(firstAid->Position());
		game.Frames(3);
		EXPECT_GT(hero.Health().CurrentHp(), hurt);
		EXPECT_THAT(game.Complaints(), IsEmpty());
	}
}
