#pragma once

#include "base/events/Subscription.h"
#include "game/movement/ClimbingLimbs.h"
#include "game/movement/states/SimpleMovementStates.h"

namespace rooftop {

struct BeginClimbMoveStateSettings
{
	std::shared_ptr<const ActiveSkillModel> BeginClimbSkill;

	DESCRIBED(BeginClimbMoveStateSettings)
};

// A skill takes the unit onto the wall.
class BeginClimbingMovementState final : public AbstractMovementState
{
public:
	BeginClimbingMovementState(IUnit& unit, std::shared_ptr<const BeginClimbMoveStateSettings> settings);

	void Enter() override;
	void Exit() override {}

	DESCRIBED(BeginClimbingMovementState)

protected:
	void Move(Vector2, Vector2, float) override {}

private:
	std::shared_ptr<const BeginClimbMoveStateSettings> _settings;
};

struct ClimbMoveStateSettings
{
	ClimbingLimbs Limbs;
	float MaxClimbEdgeHeight = 0; // metres; higher edges stop the climb
	float MinSurfaceChangeAngle = 0; // degrees; nothing asks for it
	std::shared_ptr<const ActiveSkillModel> ClimbOnRoofSkill;
	std::shared_ptr<const ActiveSkillModel> ClimbOnSurfaceSkill; // for a surface that isn't level

	DESCRIBED(ClimbMoveStateSettings)
};

// Crawls over the face of a house, flat against it: the body's up points away from the wall. Only
// tests do so: heroes run on walls, see WallRunningMovementStates.h.
class ClimbingMovementState final : public AbstractMovementState
{
public:
	ClimbingMovementState(IUnit& unit, std::shared_ptr<const ClimbMoveStateSettings> settings);

	void Enter() override;
	void Exit() override;

	DESCRIBED(ClimbingMovementState)

protected:
	void Move(Vector2 moveDirection, Vector2 lookDirection, float speed) override;

private:
	Vector3 GetVelocity(const Vector3& direction, float speed);
	std::optional<Vector3> StepOverEdge(const CastHit& wall, const Quaternion& toWall);
	void StopClimbing(std::string_view reason) const;
	void ClimbOnto(const CastHit& surface) const;

	std::shared_ptr<const ClimbMoveStateSettings> _settings;
	Subscription _animationEvents;
};

// Holds a climber while something else brings him from one surface to another.
class ClimbTransitionsMovementState final : public NonGravityMovementState
{
public:
	using NonGravityMovementState::NonGravityMovementState;

	DESCRIBED(ClimbTransitionsMovementState)
};

} // namespace rooftop
