/*
 * Fires projectiles and checks whom they hit, whom they pass and when they end. Load takes a
 * bullet from the pool and gives it its damage; a movement is set next, and StartMovement sends it
 * off, after which it flies as time passes. IsHurt then tells whether a unit has lost health since
 * the last question. The later tests use other movements, splash damage, a fuse that goes off near
 * its target, and a thrown object that strikes whatever it comes upon.
 */
#include "engine/frame/FrameLoop.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ExplodeNearTargetComponent.h"
#include "game/combat/LandingIndicator.h"
#include "game/combat/LongAttacks.h"
#include "game/combat/ProjectileMovements.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "studio/pools/PoolsManager.h"
#include "tests/game/city/ParkedCar.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct ProjectilesTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");

	ProjectilesTest() { Pass(0.2f); }

	// High enough for a level shot to meet the body rather than the ground.
	static Vector3 ChestOf(const IUnit& unit) { return unit.Body().Position() + Vector3::Up * 1.2f; }

	static Projectile& Load(IUnit& who)
	{
		DamageObject hit;
		hit.Damage = 5;
		hit.Inflictor = who;
		hit.Attributes.Add(DamageAttribute::Ranged);
		return *SpawnProjectile(PoolableElementId("bullet"), hit);
	}

	// Without a target the bullet may hit whomever its other rules allow; with one it flies past
	// everybody else.
	static std::shared_ptr<ForwardProjectileMovement> Ahead(float speed = 25, IUnit* onlyFor = nullptr)
	{
		return std::make_shared<ForwardProjectileMovement>(
			ProjectileMovementConfig{.Speed = speed, .Target = onlyFor}, nullptr, 60.0f);
	}

	// Whether somebody lost health since this was last asked.
	bool IsHurt(const IUnit& unit)
	{
		const int health = unit.Health().CurrentHp();
		// Asking changes the answer: the current health is stored and becomes the mark for the
		// next question. The first question compares with full health. With 60 at most, a bullet
		// of 5 gives 55 < 60, so true; asked again without a new hit it is 55 < 55, so false.
		const int before = std::exchange(_health.try_emplace(&unit, unit.Health().MaxHp()).first->second, health);
		return health < before;
	}

	ParkedCar& Park(const Vector3& place) { return rooftop::Park(Hero.Body().Position() + place); }

private:
	std::map<const IUnit*, int> _health;
};

} // namespace

TEST_F(ProjectilesTest, EachHitsWhomItMayAndPassesByTheOthers)
{
	IUnit& passerby = SpawnNeutral("Passerby", {0, 0, 2});
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 4});
	IUnit& last = SpawnEnemy("Thug", {0, 0, 6});
	Pass(0.2f);

	// The last argument decides whether the first hit ends the flight. With true the thug behind
	// is spared; with false, further down, the same shot hurts both.
	Load(Hero).SetMovement(Ahead()).StartMovement(ChestOf(Hero), Vector3::Forward, true);
	Pass(0.5f);
	EXPECT_FALSE(IsHurt(passerby)) << "heroes don't shoot them";
	EXPECT_TRUE(IsHurt(thug));
	EXPECT_FALSE(IsHurt(last));

	Load(Hero).SetMovement(Ahead(25, &last)).StartMovement(ChestOf(Hero), Vector3::Forward, true);
	Pass(0.5f);
	EXPECT_FALSE(IsHurt(thug));
	EXPECT_TRUE(IsHurt(last)) << "for whom it is meant";

	Load(Hero).SetMovement(Ahead()).StartMovement(ChestOf(Hero), Vector3::Forward, false);
	Pass(0.5f);
	// If the first was not hurt, the second isn't asked, and his stored health stays as it was.
	EXPECT_TRUE(IsHurt(thug) && IsHurt(last)) << "one after the other";

	const std::array busy{UnitAttribute::Waiting};
	thug.State().Attributes().TryApply(UnitAttribute::Waiting);
	// Units with one of these attributes are passed by, so the waiting thug is spared and the one
	// behind him is hit.
	Load(Hero).SetExcludeAttributes(busy).SetMovement(Ahead()).StartMovement(ChestOf(Hero), Vector3::Forward, false);
	Pass(0.5f);
	EXPECT_FALSE(IsHurt(thug));
	EXPECT_TRUE(IsHurt(last));

	// Fired from the far end back towards the hero. The other thug stands in between and is
	// passed; the passerby behind him is the first whom this enemy's shot may hurt.
	Load(last).SetHitConditions(true, false).SetMovement(Ahead()).StartMovement(ChestOf(last), -Vector3::Forward, true);
	Pass(0.5f);
	EXPECT_FALSE(IsHurt(thug)) << "enemies spare each other";
	EXPECT_TRUE(IsHurt(passerby));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ProjectilesTest, NoneIsTooFastForItsVictim)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 5});
	Pass(0.2f);
	// At 150 a second a bullet covers 2.5 in one sixtieth, more than a body is thick, so checking
	// just where it is in each frame would miss. The gaps shift the start, so that the steps fall
	// differently around the victim.
	for (const float speed : {5.0f, 17.0f, 25.0f, 40.0f, 77.0f, 150.0f})
		for (const float gap : {0.0f, 0.13f, 0.29f})
		{
			Load(Hero).SetMovement(Ahead(speed)).StartMovement(ChestOf(Hero) + Vector3::Forward * gap, Vector3::Forward, true);
			// Even the slowest arrives in that time: 5 metres at 5 a second take 1 second.
			Pass(1.2f + 1.0f / 60); // or each would be shot at the same moment between two steps of physics
			EXPECT_TRUE(IsHurt(thug)) << speed << " m/s from " << gap;
			thug.Health().Restore();
			// Asked for its side effect: it stores the restored health. Otherwise 55 would still
			// be stored, the next bullet would bring him from 60 to 55, and 55 < 55 would say that
			// he wasn't hurt.
			IsHurt(thug);
		}
}

TEST_F(ProjectilesTest, SlowFramesNeitherHoldThemUpNorCarryThemThroughWalls)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 14});
	Pass(0.2f);
	const auto shoot = [&] {
		Load(Hero).SetMovement(Ahead()).StartMovement(ChestOf(Hero), Vector3::Forward, true);
		// Twelve slow frames make 0.8 seconds, or 20 metres at 25 a second, so 14 are within reach
		// if no time is lost.
		Game.Engine.Frames(12, 1.0f / 15);
		return IsHurt(thug);
	};
	EXPECT_TRUE(shoot()) << "after 14 metres at 25 a second";

	SpawnEnemy("Thug", {0, 0, 0.9f});
	Pass(0.2f);
	// A slow frame carries the bullet about 1.67 metres. These starting points spread over nearly
	// one such step, so that friend and hero, 0.9 apart, fall at different places in it, sometimes
	// both in the same one.
	for (const float gap : {0.0f, 0.4f, 0.8f, 1.2f, 1.6f})
	{
		const Vector3 muzzle = ChestOf(thug) - Vector3::Forward * gap;
		Load(thug).SetHitConditions(true, false).SetMovement(Ahead()).StartMovement(muzzle, -Vector3::Forward, true);
		Game.Engine.Frames(12, 1.0f / 15);
		EXPECT_TRUE(IsHurt(Hero)) << "behind a friend of whoever shoots, from " << gap;
	}

	SceneObject& wall = Scenes::Current().Create("Wall");
	wall.SetLayer(Layers::Current().Find("Environment"));
	wall.SetPosition(Hero.Body().Position() + Vector3(0, 1, 5));
	wall.Add<BoxCollider>().Size = Vector3(4, 3, 0.1f);
	EXPECT_FALSE(shoot());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ProjectilesTest, ACarLosesOnePointToEachEvenIfItMayHitNobody)
{
	ParkedCar& car = Park({0, 0, 3});
	// These conditions keep it from hitting units, but they don't hold for cars.
	Load(Hero).SetHitConditions(false, false).SetMovement(Ahead()).StartMovement(ChestOf(Hero), Vector3::Forward, true);
	Pass(0.5f);
	EXPECT_EQ(car.Status().Health.Value(), 4);
}

TEST_F(ProjectilesTest, ASplashReachesThoseAroundItsTarget)
{
	IUnit& target = SpawnEnemy("Thug", {0, 0, 4});
	IUnit& neighbour = SpawnEnemy("Thug", {1, 0, 4});
	IUnit& distant = SpawnEnemy("Thug", {6, 0, 4});
	Pass(0.2f);
	// The splash is a hit of its own beside that of the bullet. Its radius is 2: the neighbour is
	// 1 away from the target, the distant one 6.
	const auto splash = std::make_shared<DamageObject>(DamageObject{.Damage = 5, .Inflictor = Hero});
	for (const bool isMeantForHim : {true, false})
	{
		Load(Hero).SetSplash(splash, 2).SetMovement(Ahead(25, isMeantForHim ? &target : nullptr))
			.StartMovement(ChestOf(Hero), Vector3::Forward, true);
		Pass(0.5f);
		EXPECT_TRUE(IsHurt(target));
		// The splash goes off when the bullet reaches the one it is meant for. Without such a
		// target the bullet still hurts the first in its way, but nobody beside him.
		EXPECT_EQ(IsHurt(neighbour), isMeantForHim);
		EXPECT_FALSE(IsHurt(distant));
	}
}

TEST_F(ProjectilesTest, ARocketExplodesWhereItCameClosestAndOnlyOnce)
{
	// Thug and car stand 1.5 to either side of the flight, so the rocket touches neither, and
	// whatever they lose comes from the explosion.
	IUnit& thug = SpawnEnemy("Thug", {1.5f, 0, 5});
	ParkedCar& car = Park({-1.5f, 0, 5});
	Pass(0.2f);
	Projectile& rocket = Load(Hero);
	rocket.SetMovement(Ahead(10)).StartMovement(ChestOf(Hero), Vector3::Forward, true);
	auto& fuse = rocket.Object().Add<ExplodeNearTargetComponent>();
	fuse.SplashRadiusExplode = 3;
	fuse.Init(rocket, std::make_shared<TransformProjectileTarget>(&thug.Body().Transform(), Vector3::Up));
	auto& mark = *PoolsManager::Instance()->RetrieveElement<LandingIndicator>(PoolableElementId("LandIndicator"));
	mark.Init(rocket, std::make_shared<TransformProjectileTarget>(&thug.Body().Transform()));
	Pass(0.2f);
	EXPECT_EQ(mark.Object().Position(), thug.Body().Position());
	// At 10 a second the rocket is 2 metres along and about 3.4 from the thug, still outside the
	// radius of 3. Were time not stopped, it would draw level with him during the next 0.3
	// seconds.
	FrameLoop::Current().Time().SetTimeScale(0);
	Pass(0.3f);
	EXPECT_TRUE(rocket.Object().IsActive()) << "nothing comes closer while the game is paused";
	FrameLoop::Current().Time().SetTimeScale(1);
	Pass(0.5f);
	EXPECT_FALSE(rocket.Object().IsActive() || mark.Object().IsActive());
	EXPECT_TRUE(IsHurt(thug));
	// A single explosion takes one point; a second would leave the car with less.
	EXPECT_EQ(car.Status().Health.Value(), 4);
	EXPECT_FALSE(rocket.Object().Find<ExplodeNearTargetComponent>()) << "the next flight has none";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ProjectilesTest, AnAimedOneFollowsItsTargetAndArrives)
{
	IUnit& thug = SpawnEnemy("Thug", {3, 0, 5});
	Pass(0.2f);
	const auto chest = std::make_shared<TransformProjectileTarget>(&thug.Body().Transform(), Vector3::Up);
	const auto flight =
		std::make_shared<AimProjectileMovement>(ProjectileMovementConfig{.Speed = 10, .Target = thug}, chest);
	// Sent off away from the thug, so it can reach him only by turning, and he is on the move
	// meanwhile.
	Load(Hero).SetMovement(flight).StartMovement(ChestOf(Hero), -Vector3::Forward, true);
	Run(thug, {1, 0}, 0.5f);
	EXPECT_FALSE(IsHurt(thug));
	Pass(1);
	EXPECT_TRUE(IsHurt(thug));
	// The hit ends the movement too, not just the damage.
	EXPECT_FALSE(flight->IsMoving());
}

TEST_F(ProjectilesTest, ACurveLeadsToOneAfterAnother)
{
	IUnit& first = SpawnEnemy("Thug", {0, 0, -4});
	IUnit& second = SpawnEnemy("Thug", {3, 0, -4});
	Pass(0.2f);
	const std::vector<Ref<IUnit>> both{first, second};
	const auto flight = std::make_shared<MultipleTargetsProjectileCurveMovement>(
		ProjectileMovementConfig{.Speed = 10, .Target = first, .Targets = both, .ForwardDirection = Vector3::Forward,
			.SideDirection = Vector3::Right},
		std::make_shared<UnitsListProjectileTarget>(both, HumanBone::Chest));
	Load(Hero).SetMovement(flight).StartMovement(ChestOf(Hero), Vector3::Forward, true);
	Pass(0.2f);
	// The first target disappears while the bullet is on its way to him. The curve has to cope
	// with the gap in its list and still lead to the second.
	first.Body().Destroy();
	Pass(1.5f);
	EXPECT_TRUE(IsHurt(second));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ProjectilesTest, WhoeverVanishesLeavesNoneInTheAir)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 8});
	Pass(0.2f);
	const auto chest = std::make_shared<TransformProjectileTarget>(&Hero.Body().Transform(), Vector3::Up);
	Projectile& stone = Load(thug);
	const auto flight = std::make_shared<AimProjectileMovement>(ProjectileMovementConfig{.Speed = 5, .Target = Hero}, chest);
	stone.SetMovement(flight).StartMovement(ChestOf(thug), -Vector3::Forward, true);
	Pass(0.2f);
	// Whoever threw the stone is gone, but it flies on with its damage.
	thug.Body().Destroy();
	Pass(0.2f);
	EXPECT_TRUE(stone.Object().IsActive());
	// At 5 a second the stone has come about 2 of the 8 metres, so it can't have hit yet. With its
	// target gone too it has to end by itself and give up its damage.
	Hero.Body().Destroy();
	Pass(3);
	EXPECT_FALSE(stone.Object().IsActive());
	EXPECT_EQ(stone.Damage(), nullptr);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ProjectilesTest, AThrownThingHitsAllOnItsWay)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 4});
	ParkedCar& car = Park({0, 0, 8});
	const int health = car.Status().Health.Value();
	SceneObject& shield = Scenes::Current().Create("Shield");
	shield.SetLayer(Layers::Current().Find("Projectile"));
	shield.Add<Rigidbody>().IsKinematic = true;
	auto& attack = shield.Add<ObjectLongAttack>();
	auto hit = std::make_shared<DamageObject>();
	hit->Damage = 5;
	hit->Collider.Size = 1;
	// Moves the shield in jumps, and the 0.1 seconds after each give the attack time to notice
	// whom it has come upon.
	auto flyTo = [&](float z) {
		shield.SetPosition(Hero.Body().Position() + Vector3(0, 1, z));
		Pass(0.1f);
	};
	flyTo(0);
	attack.StartCheckHit(Hero, hit, {UnitType::Enemy});
	// Passes the thug twice within a few tenths of a second, and the second pass doesn't count.
	// The last jump reaches the car, which loses one point although the hit carries 5.
	for (float z : {4.0f, 6.0f, 4.0f, 8.0f})
		flyTo(z);
	EXPECT_EQ(thug.Health().MaxHp() - thug.Health().CurrentHp(), 5) << "he was hit a moment ago";
	EXPECT_EQ(car.Status().Health.Value(), health - 1);
	// After this pause the same thug may be hit again, which makes 10 in all.
	Pass(1.2f);
	flyTo(4);
	EXPECT_EQ(thug.Health().MaxHp() - thug.Health().CurrentHp(), 10);
	attack.StopCheckHit();
	// Waits out that pause once more, so that if the thug is spared now, it is because the attack
	// was stopped.
	Pass(1.5f);
	flyTo(0);
	flyTo(4);
	EXPECT_EQ(thug.Health().MaxHp() - thug.Health().CurrentHp(), 10);
	EXPECT_THAT(Complaints(), IsEmpty());
}
