#include "game/city/roads/Junction.h"

#include "game/city/cars/CarController.h"

#include <array>

namespace rooftop {

namespace {

constexpr float Near = 2.6f;      // metres from the middle of one car to that of another beside it
constexpr float Step = 1.5f;      // metres between the points of a path that are compared
constexpr float Tail = 4;         // metres of its path that a car still covers behind its middle
constexpr float QueueLength = 8;  // on the next road
constexpr float QueueSpeed = 2;

bool IsFirstOfLane(const CarController& car, const RoadLane& lane)
{
	const float place = car.Way.PlaceOn(lane);
	return std::ranges::none_of(lane.Cars, [&](const CarController* other) {
		return other != &car && !other->Way.IsInJunction() && other->Way.PlaceOn(lane) > place;
	});
}

bool HasQueue(const RoadLane& nextLane)
{
	return std::ranges::any_of(nextLane.Cars, [&](const CarController* other) {
		return other->Way.PlaceOn(nextLane) < QueueLength && other->Velocity() < QueueSpeed;
	});
}

bool GoesSameWay(const CarState& car, const CarState& other)
{
	return car.CurrentRoad == other.CurrentRoad && car.CurrentLane == other.CurrentLane
		&& car.NextRoad == other.NextRoad && car.NextLane == other.NextLane;
}

// The points of a path that are compared, from that way on.
struct Points
{
	Points(const BezierWay& path, float from)
	{
		for (float way = std::max(0.0f, from); way < path.Length() + Step && Count < All.size(); way += Step)
			All[Count++] = path.At(way);
	}

	bool ComeNear(const Points& others) const
	{
		for (std::size_t i = 0; i < Count; ++i)
			for (std::size_t other = 0; other < others.Count; ++other)
				if ((All[i] - others.All[other]).SquaredLength() < Near * Near)
					return true;
		return false;
	}

	std::array<Vector3, 32> All;
	std::size_t Count = 0;
};

} // namespace

bool Junction::TryEnter(CarController& car)
{
	const CarState& state = car.State;
	if (car.HeedsSignals() && state.CurrentRoad->IsRed())
		return false;
	if (!IsFirstOfLane(car, state.CurrentRoad->GetLane(state.CurrentLane))
		|| HasQueue(state.NextRoad->GetLane(state.NextLane)))
		return false;
	if (!_inside.empty())
	{
		const Points path(car.Way.PathThroughJunction(), 0);
		for (const CarController* other : _inside)
			if (!GoesSameWay(state, other->State)
				&& path.ComeNear({other->State.TurnPath, other->State.MoveDistance - Tail}))
				return false;
	}
	_inside.push_back(&car);
	return true;
}

} // namespace rooftop
