/*
 * Checks the two kinds of areas that belong to a district, with a real hero running through
 * trigger colliders. A volume tells an updater which district the player has entered, and a locker
 * hurts him while he touches it. Both enter themselves in a storage that is asked by place or by
 * id. The tests build each area by hand in the order collider, component, district id, Construct,
 * and then Enable where it has to act.
 */
#include "game/city/districts/DistrictAreas.h"
#include "base/Errors.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/city/districts/DistrictStorages.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

struct PlayerPlace final : IDistrictIdUpdater
{
	void SetPlayerCurrentDistrictId(const DistrictId& districtId) override { District = districtId; }

	// Stays missing until somebody reports a district, which shows that no report came.
	DistrictId District;
};

struct DistrictAreasTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Varu");
	PlayerPlace Player;
	DistrictVolumesStorage Volumes;
	DistrictLockersStorage Lockers;

	// Around a place of the road.
	template<class Shape>
	static Shape& AddShape(const Vector3& place)
	{
		SceneObject& object = Scenes::Current().Create("Area");
		object.SetPosition(place);
		auto& shape = object.Add<Shape>();
		// The hero must be able to run through it.
		shape.IsTrigger = true;
		return shape;
	}
};

} // namespace

TEST_F(DistrictAreasTest, AnOpenDistrictKnowsThatThePlayerCame)
{
	auto& box = AddShape<BoxCollider>({0, 1, -20});
	box.Size = Vector3(8, 4, 6);
	auto& volume = box.Object().Add<DistrictVolume>();
	volume.District = DistrictId("Chinatown");
	volume.Construct(Player, Volumes);
	// Construct is enough to be found. The box reaches from z -23 to -17, so -21 lies inside and
	// -30 outside.
	EXPECT_EQ(Volumes.FindByPosition({0, 1, -21}), &volume);
	EXPECT_EQ(Volumes.FindByPosition({0, 1, -30}), nullptr);

	const Vector3 start = Hero.Body().Position();
	Run(Hero, {0, 1}, 1.2f);
	EXPECT_TRUE(Player.District.IsMissing()) << "it is closed";
	// Back to the start, so that he enters the box anew once it is enabled.
	Hero.Body().Transform().SetPosition(start);
	volume.Enable();
	Run(Hero, {0, 1}, 1.2f);
	EXPECT_EQ(Player.District, DistrictId("Chinatown"));
}

TEST_F(DistrictAreasTest, ALockerHurtsWhoeverTouchesItUntilItOpens)
{
	auto& sphere = AddShape<SphereCollider>({0, 1, -20});
	sphere.Radius = 5;
	sphere.Object().SetLayer(Layers::Current().Find("DistrictLockerDamageSurface"));
	auto& locker = sphere.Object().Add<DistrictLocker>();
	locker.District = DistrictId("Chinatown");
	locker.Construct(Lockers);
	// Unlike a volume, a locker counts only once it is enabled.
	EXPECT_FALSE(Lockers.IsInsideAnyLocker({0, 1, -21}));
	locker.Enable();
	EXPECT_TRUE(Lockers.IsInsideAnyLocker({0, 1, -21}));

	const auto lost = [&] { return Hero.Health().MaxHp() - Hero.Health().CurrentHp(); };
	Run(Hero, {0, 1}, 1.2f);
	Pass(2);
	const int hurt = lost();
	EXPECT_GT(hurt, 5);
	Run(Hero, {0, -1}, 3);
	EXPECT_FALSE(Lockers.IsInsideAnyLocker(Hero.Body().Position())) << "he can run out again";
	// Taken after he has left, as the way out may still hurt.
	const int outside = lost();
	Pass(3);
	EXPECT_EQ(lost(), outside);

	Run(Hero, {0, 1}, 3);
	EXPECT_GT(lost(), outside);
	locker.Disable();
	// Read after Disable, so the damage of the run isn't held against the open locker.
	const int open = lost();
	Pass(3);
	EXPECT_EQ(lost(), open);
}

TEST_F(DistrictAreasTest, ADistrictHasOneVolumeAndOneLocker)
{
	// Without the written return type the lambda would return a copy of the volume.
	const auto add = [&]() -> DistrictVolume& {
		auto& volume = AddShape<BoxCollider>({0, 1, -20}).Object().Add<DistrictVolume>();
		volume.District = DistrictId("Chinatown");
		volume.Construct(Player, Volumes);
		return volume;
	};
	DistrictVolume& first = add();
	EXPECT_THROW(add(), InvalidOperationException);
	EXPECT_EQ(Volumes.Find(DistrictId("Chinatown")), &first);
	first.Object().Destroy();
	// The volume must give its id back as it goes, or the last add would throw like the second.
	Pass(0.1f);
	EXPECT_EQ(Volumes.Find(DistrictId("Chinatown")), nullptr);
	EXPECT_NO_THROW(add());
}
