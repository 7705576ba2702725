#pragma once

#include "game/city/pedestrians/CityCrowdUnitStates.h"
#include "studio/StateMachine.h"

namespace rooftop {

// Decides when a passer-by does something else. The source has a table of it.
class CityCrowdUnitStateMachine final : public StateMachine
{
public:
	explicit CityCrowdUnitStateMachine(CityCrowdUnit& unit);

	void End() { SetState(_empty); }

private:
	bool Always() const { return true; }
	bool IsCollided() const;    // the player ran into him, or is falling onto him
	bool CanPanic() const;
	bool CanBeCurious() const;
	bool CanGreet() const;
	bool CannotGreet() const { return !CanGreet(); }
	bool IsPointReached() const { return _movement.IsPointReached(); }
	bool HasSeenEnough() const;
	bool HasCalmedDown() const;
	bool HasRecovered() const;

	bool IsLandedOn() const;
	bool SeesEnemy() const;     // and remembers him
	bool SeesFight() const;

	CityCrowdUnit& _unit;
	CityCrowdUnitEmptyState _empty;
	CityCrowdUnitInitialState _initial;
	CityCrowdUnitMovementState _movement;
	CityCrowdUnitPointReachedState _pointReached;
	CityCrowdUnitGreetingState _greeting;
	CityCrowdUnitPlayerCollisionState _playerCollision;
	CityCrowdUnitPanicState _panic;
	CityCrowdUnitCuriousState _curious;
};

} // namespace rooftop
