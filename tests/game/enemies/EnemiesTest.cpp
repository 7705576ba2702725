#include "engine/scene/SceneObject.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitGeometry.h"
#include "tests/game/enemies/BrawlWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::Ge;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

using EnemiesTest = BrawlWorld;

} // namespace

TEST_F(EnemiesTest, AThugSeesTheHeroComesNearAndStrikesWhenItIsHisTurn)
{
	IUnit& hero = SpawnTarget({0, 0, 12});
	IUnit& thug = SpawnThug({0, 0, 0});
	const std::vector<std::string> story = WatchStates(thug, 12);
	ASSERT_THAT(story, SizeIs(Ge(12u)));
	EXPECT_THAT(std::vector(story.begin(), story.begin() + 9),
		ElementsAre("", "Spawning", "SearchingForTarget", "TargetFound", "Wait", "ReadyToAttack", "Attack", "Wait",
			"ReadyToAttack"));
	EXPECT_EQ(MindOf(thug).Target(), &hero);
	ASSERT_THAT(Blows, SizeIs(Ge(3u)));
	for (const Blow& blow : Blows)
		EXPECT_LE(blow.Distance, 0.9f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(EnemiesTest, SevenThugsGatherRoundTheHeroAndTakeTurns)
{
	IUnit& hero = SpawnTarget({0, 0, 4});
	std::vector<Ref<IUnit>> thugs;
	for (int i = 0; i < 7; ++i)
		thugs.push_back(SpawnThug({-3.0f + static_cast<float>(i), 0, -8}));
	int mostAtOnce = 0;
	Watch(90, [&] {
		const auto striking = std::ranges::count(Blows, false, &Blow::IsOver);
		mostAtOnce = std::max(mostAtOnce, static_cast<int>(striking));
	});
	EXPECT_EQ(mostAtOnce, 1);
	EXPECT_THAT(Blows, SizeIs(Ge(25u)));
	std::set<const IUnit*> strikers;
	for (const Blow& blow : Blows)
		strikers.insert(blow.Who.Get());
	EXPECT_THAT(strikers, SizeIs(7));
	for (const Ref<IUnit>& thug : thugs)
		EXPECT_LT(HorizontalDistanceBetweenCenters(*thug, hero), 8);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(EnemiesTest, WhoLosesTheHeroLooksForHimAndGoesHome)
{
	IUnit& hero = SpawnTarget({0, 0, 6});
	IUnit& thug = SpawnThug({0, 0, 0});
	const Vector3 home = thug.Body().Position();
	Pass(4);
	hero.Body().Transform().SetPosition({0, 0.02f, 40});
	Get<IBotTargetsStorage>().Remove(hero);
	const std::vector<std::string> story = WatchStates(thug, 30);
	EXPECT_THAT(story, ElementsAre("Attack", "TargetLost", "LookAround", "BackToSpawnPoint", "SearchingForTarget"));
	EXPECT_LT(Distance(thug.Body().Position(), home), 1);
	EXPECT_FALSE(thug.State().HasAgro());
	EXPECT_THAT(Complaints(), IsEmpty());
}
