/*
 * Puts single props and car parts into a small town and checks how they react to the player, to a
 * hit or to the state of a car. Most steps set a value by hand, let a tenth of a second pass and
 * read what the component made of it. Where something may be destroyed, the test keeps a Ref to
 * it, which turns false when the object is gone. Components that need their fields on waking are
 * filled in while their object is inactive.
 */
#include "engine/physics/Rigidbody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/rendering/Material.h"
#include "engine/rendering/Mesh.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/ObjectCopier.h"
#include "engine/scene/Scenes.h"
#include "game/city/CarByDistanceDestroyer.h"
#include "game/city/CarConfiguration.h"
#include "game/city/CarParts.h"
#include "game/city/cars/MissionCarsRepository.h"
#include "game/city/props/StreetProps.h"
#include "game/combat/DamageObject.h"
#include "game/units/IPlayerProvider.h"
#include "tests/game/city/Town.h"

using namespace rooftop;

namespace {

struct PropsTest : Town
{
	// Prepares an inactive original, then places a copy of it with the engine's services. Each
	// function given in prepare gets the original before the prop is added, so the prop finds its
	// neighbours when it wakes.
	template<class Prop>
	Prop& Place(const Vector3& position, auto&&... prepare)
	{
		SceneObject& written = Scenes::Current().Create("prop");
		written.SetActive(false);
		(prepare(written), ...);
		written.Add<Prop>();
		SceneObject& placed =
			Scenes::Current().Instantiate(written, {.Position = position, .Services = &Engine.Services()});
		// The prop wakes only here, with its place and services already set.
		placed.SetActive(true);
		return *placed.Find<Prop>();
	}
};

} // namespace

TEST_F(PropsTest, AMissionsCarGoesWhenThePlayerHasLeftIt)
{
	MissionCarsRepository cars;
	CarController& car = Put("Sedan", "0-0", "1-0", 0, 0.5f);
	cars.Add(car, true);
	car.Object().Add<CarByDistanceDestroyer>().Initialize(
		90, Get<IPlayerProvider>(), car, Get<ICarTrafficService>(), cars);
	// The car is destroyed below, so from then on only this Ref may be asked, not the reference.
	const Ref<CarController> left = car;
	Player.ForceMoveTo({35, 0, -80});
	Pass(0.1f);
	EXPECT_TRUE(left);
	// Seventy metres further along z, which takes the player past the limit of 90.
	Player.ForceMoveTo({35, 0, -150});
	Pass(0.1f);
	EXPECT_FALSE(left);
	EXPECT_FALSE(cars.HidingFromChaseCar());
	EXPECT_EQ(cars.MissionCars().Count(), 0);
}

TEST_F(PropsTest, ACarShowsThatItIsStopped)
{
	CarController& car = Put("Sedan", "0-0", "1-0", 0, 0.5f);
	SceneObject& effect = Scenes::Current().Create("effect", &car.Object());
	SceneObject& trail = Scenes::Current().Create("trail", &car.Object());
	auto& effects = car.Object().Add<CarStopEffectsComponent>();
	effects.Effects.Add(effect);
	effects.Trails.Add(trail);
	struct Moment
	{
		float StopForce;
		bool HasCrashed;
		bool HasEffects;
		bool HasTrails;
	};
	// Effects need a stopping force and a car that isn't wrecked. Trails need the force alone.
	for (const auto& [force, hasCrashed, hasEffects, hasTrails] : {Moment{0, false, false, false},
			 {0.5f, false, true, true}, {0.5f, true, false, true}, {0, true, false, false}})
	{
		car.State.StopForce = force;
		car.State.IsWrecked = hasCrashed;
		Pass(0.1f);
		EXPECT_EQ(effect.IsActive(), hasEffects);
		EXPECT_EQ(trail.IsActive(), hasTrails);
	}
}

TEST_F(PropsTest, ABarrierKnowsHowNearThePlayerIs)
{
	const auto mesh = std::make_shared<Mesh>();
	mesh->Vertices = {{0, 0, 0}, {4, 0, 0}, {2, 3, 0}};
	const auto& barrier = Place<BarrierController>({10, 0, 0}, [&](SceneObject& object) {
		auto& renderer = object.Add<MeshRenderer>();
		renderer.Mesh = mesh;
		renderer.Materials.Add(std::make_shared<Material>());
	});
	Player.ForceMoveTo({12, 50, 3});
	Pass(0.1f);
	const Material& material = barrier.Object().Find<MeshRenderer>()->OwnMaterial();
	// A squared distance: either lower corner is 2 m away in x and 3 m in z, so 4 + 9 = 13. The
	// player's height of 50 doesn't enter it, though it is passed on in the position.
	EXPECT_FLOAT_EQ(*material.Floats.Find(ShaderProperty("_ClosestDistance")), 13);
	EXPECT_EQ(material.Vectors.Find(ShaderProperty("_Position"))->y, 50);
}

TEST_F(PropsTest, AnArcEndsWhereItsThingsAre)
{
	SceneObject& start = Scenes::Current().Create("start");
	SceneObject& end = Scenes::Current().Create("end");
	SceneObject& object = Scenes::Current().Create("arc");
	// Inactive until its points and material are set.
	object.SetActive(false);
	auto& arc = object.Add<ElectricLine>();
	arc.StartPoint = start;
	arc.EndPoint = end;
	arc.ElectricMat = std::make_shared<Material>();
	arc.PointCount = 9;
	arc.RandomValue = 0.1f;
	end.SetPosition({0, 0, 9});
	object.SetActive(true);
	Pass(0.2f);
	const auto& points = object.Find<LineRenderer>()->Points;
	ASSERT_EQ(points.size(), 9u);
	EXPECT_EQ(points.front(), start.Position());
	EXPECT_EQ(points.back(), end.Position());
	// The nine metres are divided by nine points, so steps are 1 m long, and the second point
	// still lies at the start. The random shifts add up from point to point, hence a leeway that
	// grows with i: 0.11 for the first, 0.71 for the seventh.
	for (std::size_t i = 1; i < 8; ++i)
		EXPECT_NEAR(points[i].z, static_cast<float>(i - 1), 0.1f * static_cast<float>(i) + 0.01f);
}

TEST_F(PropsTest, BreaksAndLeavesAnItem)
{
	const auto item = [] {
		SceneObject& object = Scenes::Current().Create("item");
		object.Add<SphereCollider>();
		object.Add<Rigidbody>();
		// The copy serves as the original to spawn from, and the object in the scene goes, so that
		// the search below can't meet it.
		std::shared_ptr<const SceneObject> item = ObjectCopier::Copy(object);
		object.Destroy();
		return item;
	}();
	auto& box = Place<BreakableObject>({1, 2, 3});
	box.SpawnItem = item;
	box.DestroyOnHit = true;
	const Ref<SceneObject> object = box.Object();
	EXPECT_EQ(box.Object().FindScene(), &Scenes::Current().Active());
	// Breaking happens within the call: no time passes before the checks, and box is not to be
	// used after it.
	box.TakeHit(std::make_shared<DamageObject>());
	EXPECT_FALSE(object);
	const SceneObject* leaping = Scenes::Current().FindObject("item(Clone)");
	ASSERT_TRUE(leaping);
	// The full speed of the leap, before gravity has had a frame to work.
	EXPECT_FLOAT_EQ(leaping->Find<Rigidbody>()->Velocity().y, 8);
}
