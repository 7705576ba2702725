#pragma once

#include "base/records/Describe.h"
#include "game/city/cars/CarController.h"
#include "game/city/roads/RoadsSystemService.h"
#include "studio/IBaseState.h"

namespace rooftop {

// The first thing that a car sees on its way.
struct CarSight
{
	float Distance = CarState::Infinity;
	CarController* Car = nullptr; // null for anything that is no car

	explicit operator bool() const { return Distance < CarState::Infinity; }
};

// One thing that a car does, such as driving along a lane or turning. Here is what all of them need. Ordinary cars get the
// full update in every second frame and the light one in between.
class AbstractCarState : public IBaseState
{
public:
	AbstractCarState(CarController& car, RoadsSystemService& roads) : _car(car), _state(car.State), _roads(roads) {}

	void Enter() override {}
	void Exit() override {}
	void OnUpdate() override {}
	void OnLightUpdate() override {}
	void OnFixedUpdate() override {}

protected:
	virtual float GetMaxSpeed(float distanceToNextPoint) const;
	const CarConfiguration& Configuration() const { return _car.Configuration(); }

	static bool IsNear(const Vector3& place, const Vector3& other, float distance); // seen from above

	// It turns towards the point and drives where it looks.
	void MoveTo(const Vector3& destination, bool isAllowedAccelerate);
	void MoveOn(); // straight on, at the same speed

	// Begins a curve along the lane to a point of another lane. The second function drives the car further on that curve.
	void BeginCurve(const RoadLane& nextLane, const Vector3& end);
	void MoveAlongCurve(bool isAllowedAccelerate);

	// Looks straight ahead. An obstacle that is no car also ends the car's free way.
	CarSight LookAhead();
	bool SeesObstacle(float angle) const; // whether something that is no car stands on that side
	bool IsCarStopping() const;           // something was too near a moment ago

	RoadLane& LaneOf(int lane) const { return _state.CurrentRoad->GetLane(lane); }
	int LaneCount() const { return _state.CurrentRoad->LaneCount(); }
	bool IsLaneFree(int lane) const { return _car.Way.IsLaneFree(LaneOf(lane)); }
	float DistanceToCrossroad() const;

	// Chooses the road behind the junction.
	void ChooseNextRoad(int lane);
	void SetNextRoad(const RoadPlace& next);
	SignalType GetNextSignal() const;

	// Called on every new road, and when roads open or close: decides where the car goes on, or that it has to park.
	void CheckRoadAvailability();

	void TurnWheels(SignalType side) const; // None lets them go back

	CarController& _car;
	CarState& _state;
	RoadsSystemService& _roads;
	float _moveDuration = 0; // seconds that it has driven straight on

private:
	void UpdateVelocity(float distanceToNextPoint, bool isAllowedAccelerate);
	void UpdateRotation(const Vector3& target);
	void SetPositionAndRotation();
	CarSight CastAhead(const Vector3& direction, float length, LayerMask layers) const;
	bool TryGoOnIn(int lane);
};

} // namespace rooftop
