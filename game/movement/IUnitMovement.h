#pragma once

#include <string_view>

namespace rooftop {

struct MovementStats;
struct UnitMovementSettings;
struct Vector2;
struct Vector3;

// Tells a unit where to go. It writes that into the unit's state; the movement state that is active moves the body.
// While a skill or a reaction runs, that one moves the body instead, unless the skill lets the unit run.
class IUnitMovement
{
public:
	virtual ~IUnitMovement() = default;

	virtual const UnitMovementSettings& Settings() const = 0;
	virtual void SetSettings(const MovementStats& stats) = 0;

	// Metres a second. A run speed of 0 or less is ignored.
	virtual float GetSpeed(bool isRun) const = 0;
	virtual float WalkSpeed() const = 0;
	virtual float RunSpeed() const = 0;
	virtual void SetRunSpeed(float speed) = 0;
	virtual float SpeedScale() const = 0; // a factor that all these speeds contain

	// The speed that the unit has reached on the ground. Once set, the unit speeds up or slows down from there.
	virtual float CachedGroundedSpeed() const = 0;
	virtual void SetCachedGroundedSpeed(float speed) = 0;

	// Directions on the ground: x is the world's x, y its z. The unit turns to the way that it goes.
	virtual void Move(Vector2 moveDirection, bool isRun) = 0;
	virtual void MoveAndLook(Vector2 moveDirection, Vector2 lookDirection, bool isRun) = 0;
	virtual void StopMove() = 0;
	virtual bool TrySlowStop() = 0; // slows down for one frame; true when the unit stands

	// Turns the body at once, by default only if the unit may move.
	virtual void LookAtTarget(const Vector3& target, bool ignoreState = false) = 0;

	// If true, animations don't move the body. Set this while something else moves it.
	virtual bool DisableRootMotion() const = 0;
	virtual void SetDisableRootMotion(bool isDisabled) = 0;

	// The class of the active movement state; none before the unit has its skills.
	virtual std::string_view CurrentMoveTactic() const = 0;

	// Called by `UnitsMovementManager` once a frame. In every second frame, all units but the player's get the light update.
	virtual void OnUpdate() = 0;
	virtual void OnLightUpdate() = 0;
	virtual void OnLateUpdate() = 0;
};

} // namespace rooftop
