/*
 * Tests single projectiles fired by the player's current hero: whom they hit, how long they last
 * and what happens when their target disappears. The hero is made by the player factory and
 * fetched from the provider on every call. Shots travel at speed 10, which sets the waiting times.
 */
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/ranged/FireShot.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct ShotsTest : UnitWorld
{
	const Shot Web{.Projectile = PoolableElementId("bullet"), .From = {.Bone = HumanBone::RightHand}, .Speed = 10};

	ShotsTest() { Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember()); }

	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }

	Projectile* Fire(const Shot& shot, const ShotAim& aim)
	{
		return FireShot(Hero(), shot, DamageObject{.Damage = 5, .Inflictor = Hero()}, aim);
	}

	static bool IsHurt(const IUnit& unit) { return unit.Health().CurrentHp() < unit.Health().MaxHp(); }
};

} // namespace

TEST_F(ShotsTest, TheyAreMeantForSomebodyOrFlyAhead)
{
	Hero().Body().Transform().SetPosition({0, 0.02f, -30});
	Hero().SetActive(true);
	IUnit& before = SpawnEnemy("Thug", {0, 0, 3});
	IUnit& meant = SpawnEnemy("Thug", {2, 0, 5});
	// Puts the nearer thug 3 straight ahead and leaves the other one further off to the side.
	Hero().Body().Transform().SetPosition(before.Body().Position() - Vector3::Forward * 3);
	Pass(0.1f);
	// A shot meant for somebody leaves the nearer thug unhurt. Without a target it flies straight
	// ahead and hits him.
	Fire(Web, MeantFor(&meant));
	Pass(1);
	EXPECT_TRUE(IsHurt(meant));
	EXPECT_FALSE(IsHurt(before));
	Fire(Web, AimAt(nullptr));
	Pass(1);
	EXPECT_TRUE(IsHurt(before));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ShotsTest, LifeAndSizeAreThoseOfTheShotAndNotOfTheLastOne)
{
	Shot large = Web;
	large.Lifetime = 0.3f;
	large.Scale = Vector3(3, 3, 3);
	// Fired upwards so that it meets nobody and only its lifetime ends it: active at 0.2 s, gone
	// at 0.4 s with a limit of 0.3 s.
	Projectile& shot = *Fire(large, {.Ahead = Vector3::Up});
	EXPECT_EQ(shot.Object().LocalScale(), Vector3(3, 3, 3));
	Pass(0.2f);
	EXPECT_TRUE(shot.Object().IsActive());
	Pass(0.2f);
	EXPECT_FALSE(shot.Object().IsActive());
	// The same object comes back from the pool, which is what makes the test meaningful: scale and
	// lifetime must be set anew, or the small shot would keep size 3 and vanish before 0.4 s.
	ASSERT_EQ(Fire(Web, {.Ahead = Vector3::Up}), &shot);
	EXPECT_NE(shot.Object().LocalScale(), Vector3(3, 3, 3));
	Pass(0.4f);
	EXPECT_TRUE(shot.Object().IsActive());
}

TEST_F(ShotsTest, WhoeverIsGoneIsPassedWhereHeWasLast)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 5});
	Pass(0.1f);
	const Vector3 place = thug.Body().Position();
	Projectile& shot = *Fire(Web, AimAt(&thug));
	Pass(0.1f);
	// At speed 10 the shot has covered about 1 of the 5 when its target goes. It must carry on to
	// the last known place.
	thug.Body().Destroy();
	float nearest = 100;
	while (shot.Object().IsActive())
	{
		// The shot's height is replaced by that of the place, so only the distance along the floor
		// counts.
		nearest = std::min(nearest, Distance(Vector3(shot.Object().Position().x, place.y, shot.Object().Position().z), place));
		Pass(1.0f / 60);
	}
	EXPECT_LT(nearest, 0.5f);
	EXPECT_THAT(Complaints(), IsEmpty());
}
