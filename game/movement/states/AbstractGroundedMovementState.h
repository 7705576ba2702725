#pragma once

#include "base/events/Event.h"
#include "game/movement/states/AbstractMovementState.h"

namespace rooftop {

class ICameraManager;

// What walking, running and sprinting have in common.
class AbstractGroundedMovementState : public AbstractMovementState
{
protected:
	AbstractGroundedMovementState(IUnit& unit, ICameraManager& cameraManager)
		: AbstractMovementState(unit), CameraManager(cameraManager) {}

	virtual void UpdateCamera() = 0;

	// Chooses the camera for a fight or for peace, now and whenever that changes, until `LeaveCamera`.
	void FollowBattleWithCamera();
	void LeaveCamera() { _attributes = {}; }

	// Turns the body to where its skin looks, and tells the animator whether the unit stands on the ground.
	void AlignBody() const;

	void ApplyVelocity(const Vector3& velocity) const;

	void SetAnimatorRunState(float speed) const;
	void SetAnimatorMoveDirection(Vector2 lookDirection, const Vector3& velocity, float scale) const;

	// Forgets where the unit was told to go.
	void ForgetWay() const;

	ICameraManager& CameraManager;

private:
	Subscription _attributes;
};

} // namespace rooftop
