/*
 * Decides which cars are in the city and moves them. Traffic cars come from the pool, are set on a
 * free lane and return to the pool when they are removed; mission cars are made for the occasion
 * and destroyed afterwards. Tick updates both kinds and then removes stuck traffic, and it lets
 * FixedTick do its part at most once after each frame. Stop areas are scene objects whose circles
 * are reported to the roads service, so destroying such an object is enough to lift it.
 */
#include "game/city/cars/CarTrafficService.h"

#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/Physics.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/CarController.h"
#include "game/city/grid/SpawnAreaSegments.h"
#include "game/city/roads/RoadsSystemService.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"
#include "studio/maths/Sphere.h"

namespace rooftop {

namespace {

constexpr float RoomForCar = 4;     // metres without people, so that no car appears beside somebody
constexpr float StuckDuration = 10; // seconds that a car waits where it can't go on
constexpr float SightDistance = 50; // metres at which the player would see that a car vanishes

const Clock& Time() { return FrameLoop::Current().Time(); }

} // namespace

CarTrafficService::CarTrafficService(
	IGameObjectFactory& factory, const CarTrafficConfigurations& configurations, RoadsSystemService& roads,
	const IPlayerProvider& players)
	: _pool(factory, configurations), _roads(roads), _players(players),
	  _people(Layers::Current().Mask({LayerName::Player, LayerName::Enemy, LayerName::Passerby}))
{
}

// --- Driving

void CarTrafficService::Tick()
{
	if (Time().DeltaTime() == 0)
		return;
	// Lets one physics step through. If a slow frame is followed by three steps, only the first
	// moves the cars.
	_allowUpdatePhysic = true;
	if (std::erase_if(_stopAreas, [](const Ref<SceneObject>& area) { return !area; }) > 0)
		TellStopAreas();
	std::erase_if(_missionCars, [](const Ref<CarController>& car) { return !car; });
	for (std::size_t i = 0; i < _missionCars.size(); ++i)
		if (_missionCars[i]->State.CurrentRoad)
			_missionCars[i]->OnUpdate();
	// Each frame updates half of the cars fully, by place in the list: of 5 cars, frame 8 takes 0,
	// 2 and 4, and frame 9 takes 1 and 3. Going backwards, a removal shifts only cars that have
	// had their turn.
	for (std::size_t i = _trafficCars.size(); i-- > 0;)
	{
		CarController& car = *_trafficCars[i];
		// Pooled cars outlive a scene load but their roads don't, which leaves this reference
		// empty.
		if (!car.State.CurrentRoad) // its scene is gone
			RemoveTrafficCar(car);
		else if (static_cast<std::size_t>(Time().FrameCount()) % 2 == i % 2)
			car.OnUpdate();
		else
			car.OnLightUpdate();
	}
	// Comes after the updates, so that it judges the cars by how they move in this frame.
	SendStuckCarsHome();
}

void CarTrafficService::FixedTick()
{
	// With no time passing, the exchange isn't reached, and the permission is kept for a later
	// step.
	if (Time().DeltaTime() == 0 || !std::exchange(_allowUpdatePhysic, false))
		return;
	// A mission car may have been destroyed since Tick dropped the empty references, so each is
	// tested again.
	for (const Ref<CarController>& car : _missionCars)
		if (car && car->State.CurrentRoad)
			car->OnFixedUpdate();
	for (CarController* car : _trafficCars)
		if (car->State.CurrentRoad)
			car->OnFixedUpdate();
}

// --- Traffic

SceneObject* CarTrafficService::TrySpawnTrafficCar(const CarSpawnAreaSegment& segment)
{
	// All tests come before Retrieve, so a refusal costs no car from the pool.
	if (!segment.Road || segment.Road->IsStopped
		|| !_roads.GetRoadMask(CarType::Base, *segment.Road).IsLaneAvailable(segment.Lane))
		return nullptr;
	const RoadLane& lane = segment.Road->GetLane(segment.Lane);
	// A share of the lane's length, while IsLaneFree wants metres: 0.25 on a lane of 40 metres is
	// 10.
	const float position = RandomUtility::GetRandom(segment.SpawnSegment);
	if (!CarWay::IsLaneFree(lane, position * lane.Length))
		return nullptr;
	if (!Physics::Current().IsFree(Volume::Sphere(lane.GetPoint(position), RoomForCar), SearchFilter(_people, false)))
		return nullptr;
	CarController& car = _pool.Retrieve();
	car.Initialize(*segment.Road, segment.Lane, position);
	_trafficCars.push_back(&car);
	return &car.Object();
}

void CarTrafficService::RemoveTrafficCar(CarController& car)
{
	std::erase(_trafficCars, &car);
	_pool.Return(car);
	// Told last, when the car is off the street and out of the list. Its object still exists,
	// since the pool only switches it off.
	OnTrafficCarRemoved.Tell(car.Object());
}

// --- Missions

ICar& CarTrafficService::AddMissionCar(CarController& car, Road& road, int lane, float positionOnLane)
{
	const RoadLane& way = road.GetLane(lane);
	// A mission can't wait for room as ordinary traffic does, so cars in the way are removed, even
	// in the player's sight.
	for (std::size_t i = _trafficCars.size(); i-- > 0;)
		if (_trafficCars[i]->Way.IsInTheWay(way, positionOnLane * way.Length))
			RemoveTrafficCar(*_trafficCars[i]);
	car.Initialize(road, lane, positionOnLane);
	_missionCars.emplace_back(car);
	return car;
}

ICar& CarTrafficService::SpawnCarFar(std::shared_ptr<const CarConfiguration> car, const Vector3& playerPosition)
{
	// The type is read here because the pointer is moved away below.
	const RoadPlace place = _roads.GetFarRoadAndLane(car->Type, playerPosition);
	const float position = RandomServiceProvider::GetDefault()->Range(0.0f, 1.0f);
	return AddMissionCar(_pool.Spawn(std::move(car)), *place.Road, place.Lane, position);
}

ICar& CarTrafficService::SpawnCarClose(std::shared_ptr<const CarConfiguration> car, const Vector3& playerPosition)
{
	const RoadPlace place = _roads.GetCloseRoadAndLane(car->Type, playerPosition);
	const float position = RandomServiceProvider::GetDefault()->Range(0.0f, 1.0f);
	return AddMissionCar(_pool.Spawn(std::move(car)), *place.Road, place.Lane, position);
}

ICar& CarTrafficService::SpawnCarForChase(std::shared_ptr<const CarConfiguration> car, ICar& forwardCar)
{
	// The pursuer starts at the beginning of the lane that the other car is on. That car must be a
	// CarController, or the cast throws, and it must be on a road.
	const CarState& forward = dynamic_cast<CarController&>(forwardCar).State;
	return AddMissionCar(_pool.Spawn(std::move(car)), *forward.CurrentRoad, forward.CurrentLane, 0);
}

void CarTrafficService::Destroy(ICar& missionCar)
{
	auto& car = dynamic_cast<CarController&>(missionCar);
	// Removed while the car still exists, as the reference to compare is made from it.
	std::erase(_missionCars, Ref<CarController>(car));
	car.Destroy();
}

// --- Where nobody may drive

SceneObject& CarTrafficService::AddStopArea(const Vector3& center, float radius)
{
	SceneObject& area = Scenes::Current().Create(Format("CarStopSignal_{0}_{1}", radius, center.ToString()));
	area.SetLayer(Layers::Current().Find(LayerName::CarStopSignal));
	area.SetPosition(center);
	auto& sphere = area.Add<SphereCollider>();
	// A trigger blocks nobody physically. Cars notice the area by its layer, and only if their
	// obstacle layers include it.
	sphere.IsTrigger = true;
	sphere.Radius = radius;
	_stopAreas.emplace_back(area);
	// The roads hear of the area before the cars in it go, so that listeners to the removals find
	// it already reported.
	TellStopAreas();
	// The edge counts as inside. Mission cars stay where they are.
	for (std::size_t i = _trafficCars.size(); i-- > 0;)
		if (Distance(_trafficCars[i]->State.Position, center) <= radius)
			RemoveTrafficCar(*_trafficCars[i]);
	return area;
}

// Only destroys the objects. The next Tick in which time passes drops the empty references and
// tells the roads.
void CarTrafficService::ClearStopAreas()
{
	for (const Ref<SceneObject>& area : _stopAreas)
		if (area)
			area->Destroy();
}

void CarTrafficService::TellStopAreas() const
{
	// Built anew from the areas that still exist, with the radius taken from each collider.
	std::vector<Sphere> areas;
	for (const Ref<SceneObject>& area : _stopAreas)
		if (area)
			areas.emplace_back(area->Position(), area->Find<SphereCollider>()->Radius);
	_roads.SetStopAreas(areas);
}

// Cars that have waited too long go back to the pool, and others take their place. Nobody sees it, but on roads that are closed
// for a chase: these must be free.
void CarTrafficService::SendStuckCarsHome()
{
	for (std::size_t i = _trafficCars.size(); i-- > 0;)
	{
		CarController& car = *_trafficCars[i];
		// Counts unbroken waiting only: a single frame in which the car isn't stuck sets it back
		// to 0. At 0.02 seconds a frame, the limit is passed after about 500 frames.
		car.State.StuckDuration = IsStuck(car) ? car.State.StuckDuration + Time().DeltaTime() : 0;
		// A wreck near the player keeps counting and goes once he is more than 50 metres away.
		// With ForceTurn it goes even in his sight.
		if (car.State.StuckDuration > StuckDuration && (car.State.ForceTurn || !IsSeen(car)))
			RemoveTrafficCar(car);
	}
}

// Wrecks are, and whoever waits on a road that leads into a stop area or is closed for a chase, or from which no road leads on
// because of that.
bool CarTrafficService::IsStuck(const CarController& car) const
{
	const CarState& state = car.State;
	// Comparing with exactly 0 works because a stop force of 1 or more is clamped to 1, which
	// makes the product 0. A car that still crawls isn't stuck.
	if (!state.CurrentRoad || car.Velocity() != 0)
		return false;
	// Lanes count from 0, so on a road with 3 lanes, 3 is the roadside. A parked car needs no road
	// to go on to, but is stuck if it has crashed or its road is stopped.
	const bool isParked = state.CurrentLane == state.CurrentRoad->LaneCount();
	return state.IsCrashed() || state.CurrentRoad->IsStopped || (!isParked && (state.ForceTurn || !state.NextRoad));
}

bool CarTrafficService::IsSeen(const CarController& car) const
{
	// Without a hero nobody is looking, so any stuck car may go.
	const IUnit* player = _players.Player();
	return player && Distance(player->Body().Position(), car.State.Position) <= SightDistance;
}

// Destroys mission cars but returns traffic to the pool for the next scene. Stop areas are left to
// ClearStopAreas.
void CarTrafficService::Clear()
{
	for (const Ref<CarController>& car : _missionCars)
		if (car)
			car->Destroy();
	_missionCars.clear();
	// Each call takes the car out of the list, which ends the loop, and tells the listeners as
	// usual.
	while (!_trafficCars.empty())
		RemoveTrafficCar(*_trafficCars.back());
}

} // namespace rooftop
