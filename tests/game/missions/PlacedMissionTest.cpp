/*
 * Follows a placed mission in a world with a real hero through marking, preparing, playing and
 * removing, and checks that nothing of it stays behind. Prepare runs as a flow and notes the
 * answer in Answers, so a test can interrupt it and still see what the caller was told. Marks
 * counts the indicators shown at the moment. The last test hands missions to MissionRuins, which
 * decides by distance when they disappear.
 */
#include "game/missions/kinds/PlacedMissions.h"

#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/kinds/MissionRuins.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct PlacedMissionTest : UnitWorld
{
	// The start point and the template are the same for each call, so two missions can be set into
	// the same place.
	std::shared_ptr<PlacedMission> Place()
	{
		return Get<PlacedMissions>().Place(
			{.StartPoint = SpawnPointId("StreetMiddle")}, std::array{GameObjectAssetId("StreetBrawl")});
	}

	// Answers once it is known whether the mission may be played.
	Flow<> Prepare(std::shared_ptr<PlacedMission> mission)
	{
		const bool isThere = co_await mission->Prepare();
		Answers.push_back(isThere);
	}

	bool StandsThere(const PlacedMission& mission) { return bool(mission.Info()->MissionEnvironmentGameObject()); }
	std::size_t CountEnemies() { return Get<IActiveEnemyProvider>().AllEnemies().size(); }

	IUnit& Hero = SpawnHero("Korvex", {0, 0, 26});
	std::vector<bool> Answers;
	// Goes up with each indicator shown and down with each hidden, so 0 at the end means that none
	// was left standing.
	int Marks = 0;
	Flows Running;

private:
	SignalBus& _signals = Game.Engine.Services().Signals();
	Subscription _shown = _signals.Subscribe<ShowMissionIndicatorSignal>([this] { ++Marks; });
	Subscription _hidden = _signals.Subscribe<HideMissionIndicatorSignal>([this] { --Marks; });
};

} // namespace

TEST_F(PlacedMissionTest, NothingIsLeftOfIt)
{
	const auto mission = Place();
	mission->Mark();
	EXPECT_EQ(Marks, 1);
	Running.Start(Prepare(mission));
	Pass(0.5f);
	EXPECT_THAT(Answers, ElementsAre(true));
	bool isOver = false;
	mission->Play([&] { isOver = true; });
	Pass(0.5f);
	EXPECT_TRUE(mission->IsPlaying());
	EXPECT_GT(CountEnemies(), 0u);

	// The mission is removed in the middle of the fight: enemies, indicator, object and loop must
	// all be gone, without the callback of Play being called.
	Running.Start(mission->Remove());
	Pass(0.1f);
	EXPECT_EQ(Marks, 0);
	EXPECT_EQ(CountEnemies(), 0u);
	EXPECT_FALSE(StandsThere(*mission));
	EXPECT_FALSE(mission->Loop());
	EXPECT_FALSE(isOver) << "it was neither won nor lost";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(PlacedMissionTest, WhoeverIsEndedWhileHePreparesIsTold)
{
	const auto mission = Place();
	Running.Start(Prepare(mission));
	// Clearing answers the waiting preparation with false instead of leaving it without an answer.
	// The mission stays usable and can be prepared again.
	Running.Start(mission->Clear()); // the player went away
	Pass(0.5f);
	EXPECT_THAT(Answers, ElementsAre(false));
	Running.Start(Prepare(mission));
	Pass(0.5f);
	EXPECT_THAT(Answers, ElementsAre(false, true)) << "he came back";
	EXPECT_EQ(mission->State(), MissionState::Prepared);

	const auto other = Place();
	Running.Start(Prepare(other));
	// Removing during the preparation must answer with false as well.
	Running.Start(other->Remove());
	Pass(0.5f);
	EXPECT_THAT(Answers, ElementsAre(false, true, false));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(PlacedMissionTest, WhatIsOverStandsUntilNobodyIsNear)
{
	MissionRuins ruins(Get<IPlayerProvider>());
	const auto near = Place();
	const auto inTheWay = Place();
	ruins.Add(near, 30);
	ruins.Add(inTheWay, 30);
	// The hero stands about 10 away, inside the 30 given to Add, so even 5 seconds do not remove
	// the ruins.
	Hero.Body().Transform().SetPosition(near->Position() + Vector3(0, 1, 10));
	Pass(5);
	EXPECT_TRUE(StandsThere(*near));
	// The way to be cleared is 100 off with a radius of 30, so it does not touch them.
	ruins.ClearTheWay(near->Position() + Vector3(100, 0, 0), 30);
	EXPECT_TRUE(StandsThere(*near));

	// At 40 he is outside the 30. After 2.1 seconds exactly one of the two is gone, no matter
	// which, and after 4.2 seconds both are.
	Hero.Body().Transform().SetPosition(near->Position() + Vector3(0, 1, 40));
	Pass(2.1f);
	EXPECT_NE(StandsThere(*near), StandsThere(*inTheWay)) << "one after another";
	Pass(2.1f);
	EXPECT_FALSE(StandsThere(*near) || StandsThere(*inTheWay));

	const auto last = Place();
	Hero.Body().Transform().SetPosition(last->Position());
	ruins.Add(last, 30);
	// Clearing the way does not ask where the player is: the ruin goes although he stands right on
	// it.
	ruins.ClearTheWay(last->Position(), 5);
	Pass(0.1f);
	EXPECT_FALSE(StandsThere(*last));
}
