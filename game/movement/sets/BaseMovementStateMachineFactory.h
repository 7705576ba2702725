#pragma once

#include "game/movement/sets/MovementStateMachineFactoryConfiguration.h"
#include "game/movement/states/ThirdPersonMovementStateMachine.h"

#include <initializer_list>

namespace rooftop {

class ICameraManager;
class IInputManager;
class IRotationInput;

// Builds a set of movement states for one unit. A set says which states there are and under which conditions the unit goes
// from one to another. `KorvexMovementStateMachineFactory` shows how; `AbstractMovementStateMachineFactory` lists all.
//
// Skills and reactions take a unit over: while one of them runs, it is in the empty state. When nothing runs any more, it
// leaves that by the first condition that holds.
class BaseMovementStateMachineFactory
{
public:
	BaseMovementStateMachineFactory(
		IUnit& unit, ICameraManager& cameraManager, IInputManager& inputManager, const IRotationInput& rotationInput)
		: Unit(unit), CameraManager(cameraManager), InputManager(inputManager), RotationInput(rotationInput) {}
	virtual ~BaseMovementStateMachineFactory() = default;

	std::unique_ptr<ThirdPersonMovementStateMachine> GetStateMachine(const ThirdPersonMovementSettings& settings);

	// The conditions under which units go from one state to another.
	using Condition = bool (*)(const IUnit& unit);

	template<Condition Holds>
	static bool Not(const IUnit& unit) { return !Holds(unit); }

	static bool IsGrounded(const IUnit& unit);
	static bool IsInitializing(const IUnit& unit);
	static bool IsDead(const IUnit& unit);
	static bool IsCinematicPlaying(const IUnit& unit);
	static bool IsLanding(const IUnit& unit);
	static bool SkillOrReactionRunning(const IUnit& unit); // but for skills during which the unit is free
	static bool CanLaunchEmpty(const IUnit& unit);       // whether a skill or a reaction moves the unit
	static bool CanRunOnGround(const IUnit& unit);
	static bool CanAccelerateOnGround(const IUnit& unit);
	static bool IsStoppedAfterAcceleration(const IUnit& unit);
	static bool CanStartFalling(const IUnit& unit);      // also true on the ground, when a jump begins
	static bool FallsUnsteered(const IUnit& unit);       // both inputs are off, so that nobody steers a flight
	static bool CanExitFromFalling(const IUnit& unit);
	static bool CanStartLanding(const IUnit& unit);
	static bool IsLandingFailed(const IUnit& unit);
	static bool CanSit(const IUnit& unit);
	static bool IsWallRunningBegin(const IUnit& unit);
	static bool CanWallRunning(const IUnit& unit);
	static bool IsWallRunEnded(const IUnit& unit);
	static bool IsGlidingInAir(const IUnit& unit);
	static bool CanFallIntoFlight(const IUnit& unit);
	static bool CanStartFlightLanding(const IUnit& unit);
	static bool CanFloatInAir(const IUnit& unit);

protected:
	struct Way
	{
		Condition When;
		IMovementState& To;
	};

	// Adds the states and the ways between them, and answers the first state.
	virtual IMovementState& Build(const ThirdPersonMovementSettings& settings) = 0;

	// The states that every hero has. How he is born, dies and plays in cutscenes is settled with them; his set says the rest.
	struct CommonStates
	{
		IMovementState& Birth;
		IMovementState& Empty;
		IMovementState& Grounded;
		IMovementState& Fall;
		IMovementState& Landing;
	};
	CommonStates AddCommonStates(const ThirdPersonMovementSettings& settings);

	// Makes a state, which takes the unit and then these arguments. Settings that nobody has authored are an error.
	template<class State, class... Arguments>
	State& Add(Arguments&... arguments)
	{
		(Require(arguments), ...);
		return _states->Add<State>(Unit, arguments...);
	}

	// Ways from any state are tried first, then those from the active state, both in the order in which they stand here.
	void FromAny(std::initializer_list<Way> ways);
	void From(const IMovementState& state, std::initializer_list<Way> ways);

	IUnit& Unit;
	ICameraManager& CameraManager;
	IInputManager& InputManager;
	const IRotationInput& RotationInput;

private:
	template<class Settings>
	void Require(const std::shared_ptr<const Settings>& settings) const
	{
		if (!settings)
			ThrowMissing(RecordOf<Settings>::Info);
	}
	template<class Service>
	void Require(const Service&) const {}
	[[noreturn]] void ThrowMissing(const Description& settings) const;

	Transition MakeTransition(const Way& way) const;

	std::unique_ptr<ThirdPersonMovementStateMachine> _states;
	const ThirdPersonMovementSettings* _settings = nullptr;
};

} // namespace rooftop
