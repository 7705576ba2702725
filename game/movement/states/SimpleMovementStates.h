#pragma once

#include "game/movement/states/AbstractMovementState.h"

namespace rooftop {

// Does nothing, while a skill or a reaction moves the unit.
class EmptyMovementState final : public AbstractMovementState
{
public:
	explicit EmptyMovementState(IUnit& unit) : AbstractMovementState(unit) {}

	void Enter() override { ResetWalkingSurface(); }
	void Exit() override;

	DESCRIBED(EmptyMovementState)

protected:
	void Move(Vector2, Vector2, float) override {}
};

// A unit that dies in the air falls straight down, and then lies still.
class DeadMovementState final : public AbstractMovementState
{
public:
	explicit DeadMovementState(IUnit& unit) : AbstractMovementState(unit) {}

	void Enter() override;
	void Exit() override;
	void OnFixedUpdate() override;

	DESCRIBED(DeadMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	bool _isLanded = false;
};

class CinematicMovementState final : public AbstractMovementState
{
public:
	explicit CinematicMovementState(IUnit& unit) : AbstractMovementState(unit) {}

	void Enter() override;
	void Exit() override { ResetWalkingSurface(); }

	DESCRIBED(CinematicMovementState)

protected:
	void Move(Vector2, Vector2, float) override {}
};

// Holds the unit where it is, also in the air.
class NonGravityMovementState : public AbstractMovementState
{
public:
	explicit NonGravityMovementState(IUnit& unit) : AbstractMovementState(unit) {}

	void Enter() final {}
	void Exit() final {}

	DESCRIBED(NonGravityMovementState)

protected:
	void Move(Vector2, Vector2, float) final {}
};

// The first state of heroes who can hover: they may be born in the air and stay there.
class InitializingMovementState final : public NonGravityMovementState
{
public:
	using NonGravityMovementState::NonGravityMovementState;

	DESCRIBED(InitializingMovementState)
};

// Puts a unit that was just born on the ground.
class LandingOnInitializationMovementState final : public AbstractMovementState
{
public:
	explicit LandingOnInitializationMovementState(IUnit& unit) : AbstractMovementState(unit) {}

	void Enter() override {}
	void Exit() override;

	DESCRIBED(LandingOnInitializationMovementState)

protected:
	void Move(Vector2, Vector2, float) override;
};

// For an enemy without ground below: a reaction brings it down.
class StartLandingMovementState final : public AbstractMovementState
{
public:
	explicit StartLandingMovementState(IUnit& unit) : AbstractMovementState(unit) {}

	void Enter() override;
	void Exit() override {}

	DESCRIBED(StartLandingMovementState)

protected:
	void Move(Vector2, Vector2, float) override {}
};

// A plain fall, without steering and without a landing.
class StartFallMovementState final : public AbstractMovementState
{
public:
	StartFallMovementState(IUnit& unit, bool ignoreDisabledGravity)
		: AbstractMovementState(unit), _ignoreDisabledGravity(ignoreDisabledGravity) {}

	void Enter() override;
	void Exit() override;
	void OnFixedUpdate() override;

	DESCRIBED(StartFallMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	bool _ignoreDisabledGravity;
};

} // namespace rooftop
