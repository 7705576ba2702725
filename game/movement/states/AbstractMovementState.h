#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"
#include "game/movement/IMovementState.h"

#include <optional>

namespace rooftop {

class IUnit;
class IUnitAnimator;
class IUnitAttributesState;
class IUnitBody;
class IUnitState;
struct ActiveSkillModel;
struct CastHit;
struct UnitMovementSettings;

// Moves the unit's body where the unit's state says that it was told to go. It doesn't choose the state that follows: it sets
// attributes, and the set of states that it belongs to goes by these.
class AbstractMovementState : public IMovementState
{
public:
	void OnUpdate() final;
	void OnLightUpdate() final;
	void OnFixedUpdate() override {}

protected:
	explicit AbstractMovementState(IUnit& unit) : Unit(unit) {}

	// Directions on the ground: x is the world's x, y its z.
	virtual void Move(Vector2 moveDirection, Vector2 lookDirection, float speed) = 0;

	// Called in every second frame, for all units but the player's.
	virtual void LightMove(Vector2 moveDirection, Vector2 lookDirection, float speed)
	{
		Move(moveDirection, lookDirection, speed);
	}

	virtual void OnBeforeMove() {}

	IUnitState& State() const;
	IUnitAttributesState& Attributes() const;
	IUnitBody& Body() const;
	IUnitAnimator& Animator() const;
	const UnitMovementSettings& Settings() const;

	// Stops the animations of walking and running.
	void ResetLocomotion() const;

	// Finds the ground that carries the unit along. If there is nothing below, the last ground stays.
	void TrySetWalkingSurface() const;
	void ResetWalkingSurface() const;

	// These look for a wall. The first two then add the attribute that starts the climb or the run. Angles are degrees between
	// the way that the unit wants to go and the wall. The whole delay is for the widest angle.
	bool TryStartClimbing();
	bool TryStartWallRunning(float maxAngleToWall, bool ignoreJoystick, float delay);
	std::optional<CastHit> CanStartWallHanging(float maxAngleToWall) const;

	// Turns the whole body, also up and down, by at most so many degrees.
	void TurnBodyTo(const Vector3& direction, float maxDegrees) const;

	// Leans the body into a turn unless it is nearly straight. Returns -1 for a turn to the left, 1 for one to the right.
	float LeanInto(const Vector3& direction, float straight, float roll, float maxDegrees) const;

	// Gives the unit a skill that the state needs, if there is one.
	void AddSkill(const std::shared_ptr<const ActiveSkillModel>& skillModel) const;

	IUnit& Unit;

private:
	float GetStartWallRunningDelay(float delay, float maxAngleToWall, const Vector3& wallDirection) const;

	float _startWallRunDelay = 0; // seconds for which the unit has wanted to run up a wall
};

// The part's share of the whole; 0 if the whole is 0.
inline float ShareOf(float part, float whole) { return whole == 0 ? 0 : part / whole; }

} // namespace rooftop
