/*
 * Takes the gun of the default content in a hand, without the world of a fight around it, and
 * checks how it falls, shoots, strays and points its laser. The constructor gives it what it needs
 * to work: pools to take shots from, a provider that has no player, a preset and one frame to
 * start. Time passes by counted frames, so the distances expected below follow from the number of
 * frames.
 */
#include "base/Errors.h"
#include "base/maths/Quaternion.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/combat/DamageObject.h"
#include "game/combat/Projectile.h"
#include "game/combat/WeaponPreset.h"
#include "game/combat/weapons/GunWeapon.h"
#include "game/combat/weapons/WeaponLaser.h"
#include "game/units/IPlayerProvider.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "studio/pools/PoolsManager.h"

using namespace rooftop;

namespace {

// Moves the shot by one unit along its direction at each Update, so frames can be read as
// distance. SetProjectile has to come before Update, which uses Shot.
struct StraightFlight : IProjectileMovement
{
	void SetProjectile(Projectile& projectile) override { Shot = projectile; }
	void OnMoveStart() override { IsFlying = true; }
	void OnMoveStop() override { IsFlying = false; }
	void Update() override { Shot->Object().SetPosition(Shot->Object().Position() + Shot->Object().Forward()); }

	Ref<Projectile> Shot;
	bool IsFlying = false;
};

// Having no player is a valid answer here, but the other members throw, so a use of them shows up
// as an error.
struct NoPlayer : IPlayerProvider
{
	IUnit* Player() const override { return nullptr; }
	const Event<IUnit&>& OnSpawnPlayer() const override { throw NotImplementedException("OnSpawnPlayer"); }
	const Property<int>& Health() const override { throw NotImplementedException("Health"); }
	const Property<bool>& IsInBattle() const override { throw NotImplementedException("IsInBattle"); }
};

// A hand with a gun of the game in it.
struct WeaponTest : testing::Test
{
	// Stands before Hand and Gun, which are made through the current scenes and assets while they
	// are initialised.
	rooftop::Engine Engine;
	SceneObject& Hand = Scenes::Current().Create("Hand");
	GunWeapon& Gun = Scenes::Current().Instantiate(*Assets::Current().Get<GunWeapon>("GunModel"), {.Parent = &Hand});

	WeaponTest()
	{
		Engine.Services().Bind<EffectsPoolsManger>().Single();
		Engine.Services().Bind<NoPlayer>().As<IPlayerProvider>().Single();
		SceneObject& pools = Scenes::Current().Create("Pools");
		// The object is inactive while PoolsManager is added, so that it awakes with its Storage
		// already in place.
		pools.SetActive(false);
		pools.Add<PoolsManager>(&Engine.Services()).Storage = Assets::Current().Get<PoolableElementsStorage>("PoolableElements");
		pools.SetActive(true);
		Hand.SetPosition({0, 1, 0});
		Gun.SetPreset(Assets::Current().Get<WeaponPreset>("Gun"));
		Gun.SetIsEquipped(true);
		Engine.Frames(1);
	}
};

} // namespace

TEST_F(WeaponTest, FallsWhenItIsDroppedAndCanBeFoundThere)
{
	// Held for as many frames as it falls for below, so the two positions can be compared.
	Engine.Frames(30);
	const Vector3 held = Gun.Object().Position();
	EXPECT_EQ(Gun.Object().Parent(), &Hand);
	EXPECT_FALSE(Gun.DetectTrigger->IsEnabled());

	Gun.SetIsEquipped(false);
	// Letting go of the parent mustn't move the gun: it starts to fall from where the hand held
	// it.
	EXPECT_EQ(Gun.Object().Position(), held);
	EXPECT_EQ(Gun.Object().Parent(), nullptr);
	EXPECT_TRUE(Gun.BodyCollider->IsEnabled() && Gun.DetectTrigger->IsEnabled());
	Engine.Frames(30);
	EXPECT_LT(Gun.Object().Position().y, held.y - 0.5f);

	Gun.SetIsEquipped(true);
	EXPECT_TRUE(Gun.Rigidbody->IsKinematic);
	EXPECT_FALSE(Gun.BodyCollider->IsEnabled());
}

TEST_F(WeaponTest, ItsShotsFlyOnAndComeBackToTheirPool)
{
	// Shared with the shot, so the test can still ask whether the flight has stopped after the
	// shot has gone back to its pool.
	const auto flight = std::make_shared<StraightFlight>();
	const Vector3 muzzle = Gun.ProjectilePosition->Position();
	Projectile* bullet = Gun.Shoot(PoolableElementId("bullet"), DamageObject{.Damage = 7}, flight, 0, 10);
	ASSERT_TRUE(bullet);
	EXPECT_EQ(bullet->Object().Position(), muzzle);
	EXPECT_EQ(bullet->Damage()->Damage, 7);
	EXPECT_TRUE(bullet->StopsOnHit() && bullet->Collider->IsEnabled() && bullet->Collider->IsTrigger);
	Engine.Frames(5);
	// Five frames make about five units. The margin of 1.01 allows for one step more or less.
	EXPECT_NEAR(bullet->Object().Position().z, muzzle.z + 5, 1.01f);
	// By now the flight has run out. The bullet is switched off and its damage cleared, but it
	// isn't destroyed, so it can still be asked here.
	Engine.Frames(190);
	EXPECT_FALSE(flight->IsFlying);
	EXPECT_FALSE(bullet->Object().IsActive());
	EXPECT_EQ(bullet->Damage(), nullptr);
	// For an id that no pool knows there is no shot, and no error either.
	EXPECT_EQ(Gun.Shoot(PoolableElementId("cannonball"), {}, flight, 0, 10), nullptr);
}

TEST_F(WeaponTest, ShotsStrayNoFurtherThanTheirRadiusAtTheirDistance)
{
	// A radius of 0 has to give back the very same direction, even without rounding.
	EXPECT_EQ(GetSpread(Vector3::Forward, 0, 25), Vector3::Forward);
	float widest = 0;
	for (int i = 0; i < 200; ++i)
	{
		const Vector3 shot = GetSpread(Vector3::Forward, 1, 10);
		// Stretches the direction until it is 10 deep, where the radius of 1 applies: (0.05, 0, 1)
		// becomes (0.5, 0, 10), half a unit aside. The extra 0.001 is for rounding.
		const Vector3 there = shot * (10 / shot.z);
		EXPECT_LE(std::abs(there.x), 1.001f);
		EXPECT_LE(std::abs(there.y), 1.001f);
		widest = std::max(widest, std::abs(there.x));
	}
	// Without this, shots that don't stray at all would pass too.
	EXPECT_GT(widest, 0.9f);
}

TEST_F(WeaponTest, ItsLaserEndsAtItsTargetOrInThePlayer)
{
	const LineRenderer& line = *Gun.Laser->Laser;
	EXPECT_FALSE(line.IsEnabled());
	Gun.Laser->SetLaserEnabled(true);
	Engine.Frames(1);
	const Vector3 muzzle = Gun.Laser->Object().Position();
	EXPECT_EQ(line.Points[1], muzzle + Vector3::Forward * 20) << "what its kind says";

	SceneObject& wall = Scenes::Current().Create("Wall");
	SceneObject& hero = Scenes::Current().Create("Hero");
	// Both get the same layer and collider, and the tag alone sets the hero apart. The laser
	// therefore passes the wall at 5 and ends at 9.75, just before the middle of the hero at 10.
	for (SceneObject* object : {&wall, &hero})
	{
		object->SetLayer(Layers::Current().Find("Player"));
		object->Add<BoxCollider>();
	}
	wall.SetPosition(muzzle + Vector3::Forward * 5);
	hero.SetPosition(muzzle + Vector3::Forward * 10);
	hero.SetTag(ObjectTag("Player"));
	Engine.Frames(1);
	EXPECT_EQ(line.Points[1], muzzle + Vector3::Forward * 9.75f);

	// The target is given as a function, and the line ends exactly at the point it returns, no
	// longer straight ahead.
	Gun.Aim([] { return Vector3(3, 1, 4); });
	Engine.Frames(10);
	EXPECT_EQ(line.Points[1], Vector3(3, 1, 4));
	EXPECT_NEAR(line.StartWidth(), 0.02f, 1e-6);
	// Also ends what SetLaserEnabled switched on above: the laser doesn't return to its state
	// before the aiming.
	Gun.StopAim();
	EXPECT_FALSE(line.IsEnabled());
}
