#include "game/city/cars/CarWay.h"

#include "game/city/CarConfiguration.h"
#include "game/city/cars/CarController.h"
#include "game/city/roads/Junction.h"

namespace rooftop {

namespace {

// Metres from bumper to bumper at which a car stops.
constexpr float QueueGap = 2;     // behind one that waits
constexpr float GapToCrashed = 8; // behind one that stands for good: from there it can still drive around

// Metres from middle to middle that a place in a lane needs. They count on cars of 4.4 m at 9 m/s.
constexpr float RoomAhead = 9;   // to one that drives on: its length, the queue's gap, and some to slow down
constexpr float RoomToPark = 19; // to one that parks: changing lanes takes 12 m, and must end behind the queue's gap
constexpr float RoomBehind = 18; // to one that comes from behind: it brakes within 10 m, and keeps the queue's gap

} // namespace

void CarWay::Update()
{
	const CarState& state = _car.State;
	Lanes lanes{};
	if (state.CurrentRoad)
		lanes[Own] = &state.CurrentRoad->GetLane(state.CurrentLane);
	if (state.CurrentRoad && state.ChangeLaneRequested && state.CurrentChangeLane != state.CurrentLane)
		lanes[ChangingTo] = &state.CurrentRoad->GetLane(state.CurrentChangeLane);
	if (_junction && state.NextRoad)
		lanes[BehindJunction] = &state.NextRoad->GetLane(state.NextLane);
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
			// A car that changes lanes has made sure that it gets past a car that stands there for good.
			const bool isPassed = lane == _lanes[Own] && state.ChangeLaneRequested && other->State.IsCrashed();
			if (way > 0 && !isPassed)
				free = std::min(free, GapTo(*other, way));
		}
	}
	if (_lanes[Own] && !_junction && state.NextRoad && !state.ChangeLaneRequested)
		free = std::min(free, _lanes[Own]->Length - PlaceOn(*_lanes[Own]) - _car.Configuration().Length / 2);
	return std::max(0.0f, free - QueueGap);
}

float CarWay::GapTo(const CarController& other, float way) const
{
	const float gap = way - (_car.Configuration().Length + other.Configuration().Length) / 2;
	return other.State.IsCrashed() ? gap - (GapToCrashed - QueueGap) : gap;
}

float CarWay::PlaceOn(const RoadLane& lane) const
{
	const CarState& state = _car.State;
	if (&lane == _lanes[BehindJunction])
	{
		const float rest = state.IsTurning ? -state.MoveDistance : _lanes[Own]->Length - PlaceOn(*_lanes[Own]);
		return -rest - state.TurnPath.Length();
	}
	return state.IsTurning && &lane == _lanes[Own] ? lane.Length + state.MoveDistance : lane.PlaceOf(state.Position);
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
	return _lanes[ChangingTo] && state.ChangeLaneRequested && state.CurrentRoad == other.State.CurrentRoad
		&& state.CurrentChangeLane == other.State.CurrentLane && _car.Velocity() < standing
		&& PlaceOn(*_lanes[ChangingTo]) < other.Way.PlaceOn(*_lanes[ChangingTo]);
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
	const float place = PlaceOn(*_lanes[Own]);
	return std::ranges::any_of(_lanes[Own]->Cars, [&](const CarController* other) {
		const float way = other->Way.PlaceOn(*_lanes[Own]) - place;
		return way > 0 && way < RoomBehind && !other->State.IsCrashed();
	});
}

} // namespace rooftop
