/*
 * Puts a car on a road and lane when it appears, after a cutscene, behind a junction or when the
 * open roads change. Each of these sets the current road and lane before a new way is chosen from
 * them. The states for crashed and lost cars choose none.
 */
#include "base/Log.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/states/CarStates.h"

namespace rooftop {

DESCRIBE_INTERFACE(InitializeCarState)
DESCRIBE_INTERFACE(CutsceneCarState)
DESCRIBE_INTERFACE(CarCrashedState)
DESCRIBE_INTERFACE(LostTargetCarState)
DESCRIBE_INTERFACE(SetTargetPointState)
DESCRIBE_INTERFACE(RoadAvailabilityChangedState)

void InitializeCarState::Enter()
{
	// A car can come back from the pool, so what is left of its last drive is cleared.
	_state.ReachOutputPoint = false;
	_state.ForceTurn = false;
	_state.ChangeLaneRequested = false;
	_state.MaskWasUpdated = false;
	_state.Parking = false;
	_state.PreferredLane = _car.Type() == CarType::Slow ? PreferredLane::Right
		: _car.Type() == CarType::Fast                  ? PreferredLane::Left
														: PreferredLane::Both;
	ChooseNextRoad(_state.CurrentLane);
	_state.CurrentSignal = _state.NextSignal;
	// The clearance is added to the position, which therefore has to be set anew before each
	// entry, or the car would rise a little every time.
	_state.Position.y += Configuration().Clearance;
	_state.Rotation = Quaternion::Look(LaneOf(_state.CurrentLane).Direction);
	_car.Object().Place(_state.Position, _state.Rotation);
}

void CutsceneCarState::Exit()
{
	// The cutscene moves the scene object and not the state, so its position is fetched before the
	// nearest road is looked up.
	_state.Position = _car.Object().Position();
	const RoadPlace place = _roads.GetCloseRoadAndLane(_car.Type(), _state.Position);
	_state.CurrentRoad = place.Road;
	_state.CurrentLane = place.Lane;
	ChooseNextRoad(place.Lane);
	_state.CurrentSignal = _state.NextSignal;
}

void LostTargetCarState::Enter()
{
	const Road* road = _state.CurrentRoad.Get();
	Log::Current().Write(
		LogType::Log, road ? Format("Lost next road after {0} - {1}", road->From, road->To) : "Lost all roads");
}

void SetTargetPointState::Enter()
{
	_car.Way.LeaveJunction();
	// A pursuer goes by where the other car is now, even if its own `NextRoad` was a different
	// one.
	if (const CarController* pursued = _car.PursuedCar())
	{
		_state.CurrentRoad = pursued->State.CurrentRoad;
		_state.CurrentLane = pursued->State.CurrentLane;
	}
	else
	{
		_state.CurrentRoad = _state.NextRoad;
		_state.CurrentLane = _state.NextLane;
	}
	CheckRoadAvailability();
	_state.CurrentSignal = SignalType::None;
}

void RoadAvailabilityChangedState::Enter()
{
	CheckRoadAvailability();
	_state.MaskWasUpdated = false;
}

void RoadAvailabilityChangedState::OnUpdate()
{
	// The state is already active, so it calls its own `Enter` to take in the new change.
	if (_state.MaskWasUpdated) // the roads have changed once more
		Enter();
}

} // namespace rooftop
