#pragma once

#include "base/maths/Vector3.h"
#include "base/records/Describe.h"
#include "studio/IBaseState.h"

namespace rooftop {

class CityCrowdUnit;
class IUnit;
struct AnimatorKey;
struct CityCrowdUnitConfiguration;
struct Vector3;

// One thing that a passer-by does.
class CityCrowdUnitAbstractState : public IBaseState
{
public:
	explicit CityCrowdUnitAbstractState(CityCrowdUnit& unit) : _unit(unit) {}

	void Exit() override {}
	void OnUpdate() override {}
	void OnLightUpdate() override {}
	void OnFixedUpdate() override {}

protected:
	const CityCrowdUnitConfiguration& Configuration() const;
	const Vector3& Position() const;
	Vector3 PlayerPosition() const;

	void Animate(AnimatorKey trigger) const;
	void GoTo(const Vector3& destination, float speed) const;
	void Stand() const;
	bool HasArrived(float distance) const; // whether the end of his way is so near
	void TurnTo(const Vector3& place) const; // turns him for one frame

	CityCrowdUnit& _unit;
};

// --- Nothing happens

// The passer-by is hidden.
class CityCrowdUnitEmptyState final : public CityCrowdUnitAbstractState
{
public:
	using CityCrowdUnitAbstractState::CityCrowdUnitAbstractState;
	void Enter() override {}
	DESCRIBED(CityCrowdUnitEmptyState)
};

// The passer-by has just appeared.
class CityCrowdUnitInitialState final : public CityCrowdUnitAbstractState
{
public:
	using CityCrowdUnitAbstractState::CityCrowdUnitAbstractState;
	void Enter() override;
	DESCRIBED(CityCrowdUnitInitialState)
};

// Strolls to some place on the pavement.
class CityCrowdUnitMovementState final : public CityCrowdUnitAbstractState
{
public:
	using CityCrowdUnitAbstractState::CityCrowdUnitAbstractState;
	void Enter() override;
	void Exit() override { Stand(); }
	bool IsPointReached() const;
	DESCRIBED(CityCrowdUnitMovementState)
};

// Thinks of where to go next.
class CityCrowdUnitPointReachedState final : public CityCrowdUnitAbstractState
{
public:
	using CityCrowdUnitAbstractState::CityCrowdUnitAbstractState;
	void Enter() override;
	DESCRIBED(CityCrowdUnitPointReachedState)
};

// --- Because of the player

class CityCrowdUnitGreetingState final : public CityCrowdUnitAbstractState
{
public:
	using CityCrowdUnitAbstractState::CityCrowdUnitAbstractState;
	void Enter() override;
	void OnUpdate() override { TurnTo(PlayerPosition()); }
	DESCRIBED(CityCrowdUnitGreetingState)
};

// Staggers when he was run into, and falls when somebody landed on him.
class CityCrowdUnitPlayerCollisionState final : public CityCrowdUnitAbstractState
{
public:
	using CityCrowdUnitAbstractState::CityCrowdUnitAbstractState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	DESCRIBED(CityCrowdUnitPlayerCollisionState)

private:
	double _collisionExitTime = 0;
};

// --- Because of a fight

// Runs from an enemy, also across roads, and runs on if the enemy comes after him.
class CityCrowdUnitPanicState final : public CityCrowdUnitAbstractState
{
public:
	using CityCrowdUnitAbstractState::CityCrowdUnitAbstractState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	DESCRIBED(CityCrowdUnitPanicState)

private:
	void RunAway() const;
};

// Runs to where he sees the fight from a safe place, and cheers when it is won.
class CityCrowdUnitCuriousState final : public CityCrowdUnitAbstractState
{
public:
	using CityCrowdUnitAbstractState::CityCrowdUnitAbstractState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	void OnLightUpdate() override;
	DESCRIBED(CityCrowdUnitCuriousState)

private:
	void GoToWatch();
	static bool IsInFight(const IUnit& enemy); // others stand somewhere else in the town
	Vector3 GetPointOfInterest() const;

	bool _isMovingToPosition = false;
	bool _isFightFinished = false;
	double _fightFinishTime = 0;
};

} // namespace rooftop
