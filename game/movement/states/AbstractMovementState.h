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

	// In every second frame of those who aren't the player.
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
	bool HasActiveSkills() const;

	// The clips of walking and running stand still.
	void ResetLocomotion() const;

	// What carries the unit along. Where nothing is below, it stays as it was.
	void TrySetWalkingSurface() const;
	void ResetWalkingSurface() const;

	// These look for a wall. The first two begin by an attribute. Angles are those between the way that the unit wants to go
	// and the wall, the delay is for the widest of them.
	bool TryStartClimbing();
	bool TryStartWallRunning(float maxAngleToWall, bool ignoreJoystick, float delay);
	std::optional<CastHit> CanStartWallHanging(float maxAngleToWall) const;

	// Turns the whole body, also up and down, by at most so many degrees.
	void TurnBodyTo(const Vector3& direction, float maxDegrees) const;

	// Leans it into a turn, to the left (-1) or to the right (1), unless the direction is nearly straight ahead.
	float LeanInto(const Vector3& direction, float straight, float roll, float maxDegrees) const;

	// The unit gets a skill that the state needs, if there is one.
	void AddSkill(const std::shared_ptr<const ActiveSkillModel>& skillModel) const;

	IUnit& Unit;

private:
	float GetStartWallRunningDelay(float delay, float maxAngleToWall, const Vector3& wallDirection) const;

	float _startWallRunDelay = 0; // how long it has wanted to, in seconds
};

// Of a whole; 0 where there is none.
inline float ShareOf(float part, float whole) { return whole == 0 ? 0 : part / whole; }

} // namespace rooftop
