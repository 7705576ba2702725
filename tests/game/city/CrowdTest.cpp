/*
 * Drives the crowd of the street through its states and reads them back by name. Each test spawns
 * people through the crowd service, moves the hero or a thug near them, lets game time pass and
 * then asks for the state. A unit answers only after time has passed, so a Pass stands between a
 * change and the check of its effect. The last test looks at the service itself: where it refuses
 * to spawn, what it allocates and how it reuses people.
 */
#include "engine/assets/Assets.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/scene/SceneObject.h"
#include "game/city/grid/SpawnAreaSegments.h"
#include "game/city/pedestrians/CityCrowdService.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "game/combat/DamageObject.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/Allocations.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// People on the pavements of the street, a hero in the middle of the road.
struct CrowdTest : FightWorld
{
	CityCrowdUnit& Call(const Vector3& place)
	{
		// The place must be free and on the ground. TrySpawn returns null otherwise, and the
		// result is dereferenced here at once.
		return *Crowd.TrySpawn({.SquareCenter = place, .Radius = 1})->Find<CityCrowdUnit>();
	}

	// Stands before somebody who looks at him.
	void MeetHero(const CityCrowdUnit& unit, float distance)
	{
		// A negative distance puts him behind the unit's back.
		Hero.Body().Transform().SetPosition(unit.Object().Position() + unit.Object().Forward() * distance);
	}

	CityCrowdService& Crowd = Get<CityCrowdService>();
	IUnit& Hero = SpawnHero("Korvex");
};

} // namespace

TEST_F(CrowdTest, StrollsAndGreetsTheHeroAndStaggersWhenHeIsRunInto)
{
	CityCrowdUnit& unit = Call({-6, 0.15f, 0});
	const Vector3 start = unit.Object().Position();
	Pass(2);
	EXPECT_EQ(unit.DebugState(), "CityCrowdUnitMovementState");
	// Slightly less than two full seconds of walking, with leeway for the start and for bends.
	EXPECT_NEAR(Distance(start, unit.Object().Position()), unit.Agent->Speed * 1.9f, 0.3f);

	// Four metres ahead is near enough for a greeting, six is not.
	MeetHero(unit, 4);
	Pass(0.1f);
	EXPECT_EQ(unit.DebugState(), "CityCrowdUnitGreetingState");
	MeetHero(unit, 6);
	Pass(0.1f);
	EXPECT_EQ(unit.DebugState(), "CityCrowdUnitMovementState");

	MeetHero(unit, 0.7f);
	Pass(0.1f);
	// Points from the hero to the unit, so that he runs right into it.
	const Vector3 way = unit.Object().Position() - Hero.Body().Position();
	Run(Hero, {way.x, way.z}, 0.4f);
	EXPECT_EQ(unit.DebugState(), "CityCrowdUnitPlayerCollisionState");
	MeetHero(unit, -8);
	Pass(1.1f);
	EXPECT_EQ(unit.DebugState(), "CityCrowdUnitMovementState");

	// A hero in the air staggers people too, here from one metre aside and without running.
	Hero.Body().Transform().SetPosition(unit.Object().Position() + Vector3(-1, 1.5f, 0));
	Hero.State().Attributes().TryApply(UnitAttribute::InAir);
	Pass(0.1f);
	EXPECT_EQ(unit.DebugState(), "CityCrowdUnitPlayerCollisionState");
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(CrowdTest, RunsFromEnemiesAndWatchesFightsFromAfar)
{
	IUnit& thug = SpawnEnemy("Thug", {-6, 0, 3});
	// With its AI off the thug stays put, so distances from the saved position keep their meaning.
	thug.EnemyController()->SetEnableAI(false);
	const Vector3 danger = thug.Body().Position();
	CityCrowdUnit& near = Call(danger + Vector3(0, 0, 5));
	Pass(0.3f);
	EXPECT_EQ(near.DebugState(), "CityCrowdUnitPanicState");
	// Waits up to six seconds, but stops as soon as the unit feels out of danger.
	for (int second = 0; second < 6 && near.HasEnemyNearby; ++second)
		Pass(1);
	EXPECT_FALSE(near.HasEnemyNearby);
	EXPECT_GE(Distance(near.Object().Position(), danger), 12);

	Crowd.Clear();
	CityCrowdUnit& far = Call(danger + Vector3(0, 0, 15));
	Pass(0.3f);
	EXPECT_EQ(far.DebugState(), "CityCrowdUnitMovementState");
	// At 15 m the thug alone bothered nobody. It is the fight that draws watchers.
	thug.State().Attributes().TryApply(UnitAttribute::HasAgro);
	Pass(0.1f);
	EXPECT_TRUE(far.IsWatching);
	Pass(5);
	EXPECT_EQ(far.DebugState(), "CityCrowdUnitCuriousState");
	EXPECT_EQ(far.Agent->RemainingDistance(), 0);
	const SceneObject& phone = *far.Object().FindChild("RightHand/Phone");
	EXPECT_TRUE(phone.IsActive()) << "and films it";
	// Watching ends in two steps: after five seconds the phone is away, after ten the unit has
	// lost interest.
	const auto blow = NewHit("KnockDownHit", Hero);
	blow->Damage = 1000;
	thug.TakeHit(blow);
	Pass(5);
	EXPECT_TRUE(far.IsWatching) << "and cheers";
	EXPECT_FALSE(phone.IsActive());
	Pass(5);
	EXPECT_FALSE(far.IsWatching);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(CrowdTest, ComesAndGoesAndCostsNoMemory)
{
	for (int place = 0; place < 30; ++place)
		Call({place % 2 == 0 ? -6.0f : 6.0f, 0.15f, static_cast<float>(place) * 2 - 30});
	// Same spot as the first of the thirty, who has had no time to walk off.
	EXPECT_EQ(Crowd.TrySpawn({.SquareCenter = {-6, 0.15f, -30}, .Radius = 1}), nullptr) << "somebody stands there";
	EXPECT_EQ(Crowd.TrySpawn({.SquareCenter = {0, 30, 0}, .Radius = 1}), nullptr) << "in the air";

	// The first minute isn't counted, so what is allocated while the crowd settles does no harm.
	Pass(60);
	// Comparing addresses takes each pair once. A pair that stays together counts again every
	// second.
	int touching = 0;
	CountAllocations();
	for (int second = 0; second < 60; ++second)
	{
		Pass(1);
		for (const CityCrowdUnit* unit : Crowd.Units())
			for (const CityCrowdUnit* other : Crowd.Units())
				touching += unit < other && Distance(unit->Object().Position(), other->Object().Position()) < 0.5f;
	}
	EXPECT_EQ(CountAllocations(), 0);
	EXPECT_EQ(touching, 0);

	const CityCrowdUnit& first = *Crowd.Units().front();
	Crowd.Clear();
	EXPECT_THAT(Crowd.Units(), IsEmpty());
	EXPECT_FALSE(first.Object().IsActive());
	// Removes somebody whom Clear has already removed. Were he put back twice, both calls below
	// would return him.
	Crowd.Remove(first.Object());
	EXPECT_EQ(&Call({-6, 0.15f, 0}), &first);
	EXPECT_NE(&Call({-6, 0.15f, 5}), &first);
}
