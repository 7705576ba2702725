#pragma once

#include "game/city/cars/states/AbstractCarState.h"

namespace rooftop {

// The car appears on its lane.
class InitializeCarState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
};

// A cutscene moves the car. Wherever it leaves the car, that drives on along the nearest road.
class CutsceneCarState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Exit() override;
};

// The car stands still until it appears somewhere else. So does a car that waits in the pool.
class CarCrashedState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override { _state.PureVelocity = 0; }
};

// The car drives along its lane to the end. It keeps behind others, and only changes lanes for a reason.
class MoveCarState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	void OnLightUpdate() override;
	void OnFixedUpdate() override;

private:
	float GetMaxSpeed(float distanceToNextPoint) const override;
	bool IsAtLaneEnd() const;
	bool IsAllowedAccelerate() const;
	void RequestLane();
	bool IsAvailableChangeLane() const;
	bool TryRequestChangeLane(int lane);
	bool TryAvoidForwardCar(const CarController& car);

	RoadMask _roadMask;
	bool _canChangeLanesOnRoad = false;
};

// The car drives to the end of its lane and never changes lanes. No car's state machine has this state by now.
class ForceMoveCarState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void OnUpdate() override;
	void OnLightUpdate() override { MoveOn(); }
};

// The car has no road to go on, which the log tells. No car's state machine has this state by now.
class LostTargetCarState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
};

// The car drives through a junction onto the next road.
class TurnCarState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override { MoveAlongCurve(IsAllowedAccelerate()); }
	void OnLightUpdate() override { OnUpdate(); }
	void OnFixedUpdate() override;

private:
	float GetMaxSpeed(float distanceToNextPoint) const override;
	bool IsAllowedAccelerate() const;

	float _watchedAngle = 0; // degrees to the side from which others may cross its way
	bool _isWayBlocked = false;
};

// The car has passed the junction: the next road becomes its own.
class SetTargetPointState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
};

// The car changes into another lane, or to the roadside.
class ChangeLaneState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	void OnLightUpdate() override;
	void OnFixedUpdate() override;

private:
	Vector3 _completeChangeLinePosition;
};

// Other roads are open now, so the car looks for a new way.
class RoadAvailabilityChangedState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
	void OnUpdate() override;
};

// The car drives along the roadside to a place where it can stay. It stands there until its lanes open again.
class MoveToRoadsideState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
	void OnUpdate() override;
	void OnLightUpdate() override { OnUpdate(); }
	void OnFixedUpdate() override { LookAhead(); }

private:
	Vector3 _completeFinalPosition;
};

// There was no room to park, so the car goes on to the roadside of the next road.
class FindRoadToParkState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void Enter() override;
};

// The car stands at the roadside and waits for a gap.
class LeaveRoadsideState final : public AbstractCarState
{
public:
	using AbstractCarState::AbstractCarState;
	void OnUpdate() override;
};

} // namespace rooftop
