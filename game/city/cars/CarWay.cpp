#include "game/city/cars/CarWay.h"

#include "game/city/CarConfiguration.h"
#include "game/city/cars/CarController.h"
#include "game/city/roads/Junction.h"

namespace rooftop {

namespace {

constexpr float QueueGap = 2;     // between two cars that wait
constexpr float GapToCrashed = 8; // from there it can still drive around
constexpr float RoomAhead = 9;
constexpr float RoomBehind = 18;
constexpr float RoomToPark = 19; // behind somebody who parks: less, and it would stand half in its lane

} // namespace

void CarWay::Update()
{
	const CarState& state = _car.State;
	std::array<RoadLane*, 3> lanes{};
	if (state.CurrentRoad)
		lanes[0] = &state.CurrentRoad->GetLane(state.CurrentLane);
	if (state.CurrentRoad && state.ChangeLaneRequested && state.CurrentChangeLane != state.CurrentLane)
		lanes[1] = &state.CurrentRoad->GetLane(state.CurrentChangeLane);
	if (_junction && state.NextRoad)
		lanes[2] = &state.NextRoad->GetLane(state.NextLane);
	if (lanes == _lanes)
		return;

	for (RoadLane* lane : _lanes)
		if (lane && std::ranges::find(lanes, lane) == lanes.end())
			std::erase(lane->Cars, &_car);
	for (RoadLane* lane : lanes)
		if (lane && std::ranges::find(_lanes, lane) == _lanes.end())
			lane->Cars.push_back(&_car);
	_lanes = lanes;
}

void CarWay::Leave()
{
	LeaveJunction();
	for (RoadLane* lane : _lanes)
		if (lane)
			std::erase(lane->Cars, &_car);
	_lanes = {};
}

bool CarWay::TryEnterJunction()
{
	if (_junction)
		return true;
	const CarState& state = _car.State;
	if (!state.NextRoad || !state.CurrentRoad->End->TryEnter(_car))
		return false;
	_car.State.TurnPath = PathThroughJunction();
	_car.State.MoveDistance = 0;
	_junction = state.CurrentRoad->End;
	Update();
	return true;
}

void CarWay::LeaveJunction()
{
	if (_junction)
		_junction->Leave(_car);
	_junction = nullptr;
}

BezierWay CarWay::PathThroughJunction() const
{
	const CarState& state = _car.State;
	const RoadLane& lane = state.CurrentRoad->GetLane(state.CurrentLane);
	const RoadLane& next = state.NextRoad->GetLane(state.NextLane);
	return BuildPath(lane, next, lane.Output, next.Input);
}

float CarWay::FreeWay() const
{
	const CarState& state = _car.State;
	float free = state.ObstacleAhead;
	for (const RoadLane* lane : _lanes)
	{
		if (!lane)
			continue;
		const float place = PlaceOn(*lane);
		for (const CarController* other : lane->Cars)
		{
			const float way = other == &_car ? 0 : other->Way.PlaceOn(*lane) - place;
			// Whoever changes lanes has seen to it that he gets past a car that stands there for good.
			const bool isPassed = lane == _lanes[0] && state.ChangeLaneRequested && other->HasCrashed();
			if (way > 0 && !isPassed)
				free = std::min(free, GapTo(*other, way));
		}
	}
	if (_lanes[0] && !_junction && state.NextRoad && !state.ChangeLaneRequested)
		free = std::min(free, _lanes[0]->Length - PlaceOn(*_lanes[0]) - _car.Configuration().Length / 2);
	return std::max(0.0f, free - QueueGap);
}

float CarWay::GapTo(const CarController& other, float way) const
{
	const float gap = way - (_car.Configuration().Length + other.Configuration().Length) / 2;
	return other.HasCrashed() ? gap - (GapToCrashed - QueueGap) : gap;
}

float CarWay::PlaceOn(const RoadLane& lane) const
{
	const CarState& state = _car.State;
	if (&lane == _lanes[2])
	{
		const float rest = state.IsTurning ? -state.MoveDistance : _lanes[0]->Length - PlaceOn(*_lanes[0]);
		return -rest - state.TurnPath.Length();
	}
	return state.IsTurning && &lane == _lanes[0] ? lane.Length + state.MoveDistance : lane.PlaceOf(state.Position);
}

bool CarWay::IsLaneFree(const RoadLane& lane) const
{
	const float place = PlaceOn(lane);
	return std::ranges::none_of(lane.Cars, [&](const CarController* car) {
		return car != &_car && car->Way.IsInTheWay(lane, place) && !car->Way.StandsUntilGone(_car);
	});
}

bool CarWay::StandsUntilGone(const CarController& other) const
{
	constexpr float standing = 0.01f;
	const CarState& state = _car.State;
	return _lanes[1] && state.ChangeLaneRequested && state.CurrentRoad == other.State.CurrentRoad
		&& state.CurrentChangeLane == other.State.CurrentLane && _car.Velocity() < standing
		&& PlaceOn(*_lanes[1]) < other.Way.PlaceOn(*_lanes[1]);
}

bool CarWay::IsLaneFree(const RoadLane& lane, float place, const CarController* exceptFor)
{
	return std::ranges::none_of(lane.Cars,
		[&](const CarController* car) { return car != exceptFor && car->Way.IsInTheWay(lane, place); });
}

bool CarWay::IsInTheWay(const RoadLane& lane, float place) const
{
	const float way = PlaceOn(lane) - place;
	const CarState& state = _car.State;
	const bool isParked =
		_car.Velocity() == 0 && state.CurrentRoad && state.CurrentLane == state.CurrentRoad->LaneCount();
	return std::ranges::find(lane.Cars, &_car) != lane.Cars.end() && way > -RoomBehind
		&& way < (isParked ? RoomToPark : RoomAhead);
}

bool CarWay::IsBehindOthers() const
{
	const float place = PlaceOn(*_lanes[0]);
	return std::ranges::any_of(_lanes[0]->Cars, [&](const CarController* other) {
		const float way = other->Way.PlaceOn(*_lanes[0]) - place;
		return way > 0 && way < RoomBehind && !other->HasCrashed();
	});
}

} // namespace rooftop
