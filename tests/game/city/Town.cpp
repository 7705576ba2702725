#include "tests/game/city/Town.h"

#include "base/random/Random.h"
#include "base/random/RandomSeedProvider.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"
#include "game/city/CarConfiguration.h"
#include "game/city/CarTrafficConfigurations.h"
#include "game/city/ICityCrowdService.h"
#include "game/city/SceneGridConfig.h"
#include "game/city/grid/SceneGridInitializer.h"
#include "game/skills/webs/WebHandle.h"
#include "game/units/IPlayerProvider.h"
#include "metagame/config/missions/ICarChaseMissionConfiguration.h"
#include "metagame/config/world/DynamicObjectsConfig.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "studio/scene/GameObjectFactory.h"

namespace rooftop {

namespace {

// Hands out the one unit it was given. Someone is a reference, which is why a const method can
// return a pointer through which the unit may be changed. Nothing here raises Spawned or sets the
// two properties.
struct OnePlayer final : IPlayerProvider
{
	explicit OnePlayer(IUnit& player) : Someone(player) {}
	IUnit* Player() const override { return &Someone; }
	const Event<IUnit&>& OnSpawnPlayer() const override { return Spawned; }
	const Property<int>& Health() const override { return Hp; }
	const Property<bool>& IsInBattle() const override { return Fights; }

	IUnit& Someone;
	Event<IUnit&> Spawned;
	Property<int> Hp;
	Property<bool> Fights;
};

// Fixed sizes. The setters ignore what they are told, so the values stay the same throughout a
// test.
struct ChaseSizes final : ICarChaseMissionConfiguration
{
	float DefaultCarTargetColliderSize() const override { return 5; }
	void SetDefaultCarTargetColliderSize(float) override {}
	float MissionCarSearchDistance() const override { return 40; }
	void SetMissionCarSearchDistance(float) override {}
	float GetWebHandleSizeForCharacter(UnitId) const override { return 5; }
};

// A crowd that stays empty: TrySpawn returns null, so cars meet no pedestrians here.
struct Nobody final : ICityCrowdService
{
	void Clear() override {}
	void PreCreateUnits(int) override {}
	SceneObject* TrySpawn(const NpcNavMeshSpawnAreaSegment&) override { return nullptr; }
	void Remove(SceneObject&) override {}
};

std::string Crossing(int column, int row) { return std::to_string(column) + "-" + std::to_string(row); }

} // namespace

Town::Town(int blocks) : Phone(std::make_shared<TestQuality>()), Blocks(blocks)
{
	Random::OfEngine() = Random(0); // whatever other tests have drawn
	RandomSeedProvider::SetGuid(Guid());
	// The unit takes its body from Player, so moving Player moves the hero whom the services see.
	// It is set before the hero is handed to them.
	Hero.BodyPart = &Player;
	Container& services = Engine.Services();
	services.BindInstance(Assets::Current().Get<EffectsDictionaryStorage>("EffectsDictionary"));
	services.BindInstance(Assets::Current().Get<CarTrafficConfigurations>("CarTraffic"));
	services.BindInstance(Assets::Current().Get<SceneGridConfig>("SceneGrid"));
	services.Bind<EffectsPoolsManger>().Single();
	services.Bind<GameObjectFactory>().As<IGameObjectFactory>().Single();
	services.Bind<WebHandlesProvider>().As<IWebHandlesProvider>().Single();
	services.BindInstance(std::make_shared<OnePlayer>(Hero)).As<IPlayerProvider>();
	services.Bind<ChaseSizes>().As<ICarChaseMissionConfiguration>().Single();
	services.Bind<Nobody>().As<ICityCrowdService>().Single();
	services.BindInstance(Phone).As<IPerformanceService>();
	// From here on the services are bound under their own class as well as their interfaces,
	// because Put, Populate and the tests resolve the class itself.
	services.Bind<RoadsSystemService>().As<RoadsSystemService, IRoadsSystemService>().Single();
	services.Bind<TrafficLightService>().As<TrafficLightService, ITrafficLightService, ITick>().Single();
	services.Bind<CarTrafficService>().As<CarTrafficService, ICarTrafficService, ITick, IFixedTick>().Single();
	services.Bind<SceneGridService>().As<SceneGridService, ISceneGridService, ITick>().Single();
	services.Bind<DynamicObjectsService>().As<DynamicObjectsService, ITick>().Single();
	Engine.Start();

	// A pattern that is filled in while inactive, so its components do not begin to work with half
	// of their roads. The instance made from it further down is the one that gets switched on.
	SceneObject& written = Scenes::Current().Create("written");
	written.SetActive(false);
	auto& roads = written.Add<RoadSystem>();
	// There is one more crossing than blocks in each direction: 2 blocks give 3 * 3 = 9 crossings,
	// at 0, 70 and 140 m, joined by 12 streets.
	for (int column = 0; column <= blocks; ++column)
		for (int row = 0; row <= blocks; ++row)
		{
			const Vector3 place{static_cast<float>(column) * Block, 0, static_cast<float>(row) * Block};
			roads.Crossings.Add(Crossing(column, row), place);
			// Streets lead back to the column or row before, whose crossing has already been
			// added. That way each street is added once and none points outside the net.
			if (column > 0)
				roads.Streets.Add({Crossing(column - 1, row), Crossing(column, row)});
			if (row > 0)
				roads.Streets.Add({Crossing(column, row - 1), Crossing(column, row)});
		}
	roads.Light = Assets::Current().Get<TrafficLightController>("TrafficLight");
	roads.Check();
	auto& grid = written.Add<SceneGridInitializer>();
	grid.Corner = {-10, 0, -10};
	// Leaves 10 m around the outer crossings: with 2 blocks the size is 2 * 70 + 20 = 160, from
	// -10 to 150.
	grid.Size = Vector3{1, 0, 1} * (static_cast<float>(blocks) * Block + 20);
	grid.Road = roads;
	Scenes::Current().Instantiate(written, {.Services = &services}).SetActive(true);
	// One frame for the new objects to begin, before the lights are brought into step with each
	// other.
	Engine.Frames(1);
	Get<ITrafficLightService>().SynchronizeLights();
}

// The scenes are global and would be found by the next test. The body of the destructor runs
// before the members are destroyed, so the engine still exists at this point.
Town::~Town() { Scenes::Current().Clear(); }

// The direction counts: the road from "0-0" to "1-0" is not the one from "1-0" to "0-0". Crossings
// that are not neighbours have no road between them, so asking for one throws.
Road& Town::RoadFrom(std::string_view from, std::string_view to)
{
	for (const auto& road : Scenes::Current().Find<RoadSystem>()->Roads())
		if (road->From == from && road->To == to)
			return *road;
	throw InvalidOperationException("There is no such road.");
}

// The car is spawned first and gets its real place from Initialize, which sets it on the lane. The
// cast is needed because the service returns ICar, and it throws if the car is of another class.
CarController& Town::Put(
	std::string_view model, std::string_view from, std::string_view to, int lane, float position)
{
	auto& traffic = Get<CarTrafficService>();
	ICar& car = traffic.SpawnCarClose(Model(model), {});
	auto& controller = dynamic_cast<CarController&>(car);
	controller.Initialize(RoadFrom(from, to), lane, position);
	return controller;
}

std::shared_ptr<const CarConfiguration> Town::Model(std::string_view name)
{
	// A copy, because the asset is shared and the change below would otherwise reach other users
	// of it.
	const auto model = std::make_shared<CarConfiguration>(*Assets::Current().Get<CarConfiguration>(std::string(name)));
	model->IsMissionHandleType = false; // webs would ask who the hero is
	return model;
}

void Town::Populate(int cars, float activeDistance)
{
	// The preferred amount is four fifths, rounded down: 10 cars give 8, and 4 cars give 3.
	const auto amounts = std::make_shared<DynamicObjectsConfig>();
	*amounts->Groups.Add(New) = {.Id = DynamicObjectGroupId("Cars"), .DelayBeforeRemove = 2, .MaxObjectsAmount = cars,
		.PreferredObjectsAmount = cars * 4 / 5, .MaxObjectsOnCell = 2, .SpawnTickRate = 0.3f};
	// Must be filled before ApplyPerformanceSettings, which raises its event with whatever
	// Settings holds at that moment.
	Phone->Settings = {.ActivateCellDistance = activeDistance, .DynamicObjectsConfig = amounts};
	Get<DynamicObjectsService>().Initialize();
	Phone->ApplyPerformanceSettings();
	Get<SceneGridService>().SetActive(true);
}

// Goes through the lanes of each road. A car that is listed in more than one lane is taken once,
// so CountCrashes cannot compare it with itself.
std::vector<CarController*> Town::AllCars() const
{
	std::vector<CarController*> cars;
	for (const auto& road : Scenes::Current().Find<RoadSystem>()->Roads())
		for (const RoadLane& lane : road->Lanes)
			for (CarController* car : lane.Cars)
				if (std::ranges::find(cars, car) == cars.end())
					cars.push_back(car);
	return cars;
}

// Without the namespace the name would mean this method, which hides the free function.
int Town::CountCrashes() const { return rooftop::CountCrashes(AllCars()); }

} // namespace rooftop
