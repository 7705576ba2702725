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

	// From now on until the state is left.
	void FollowBattleWithCamera();
	void LeaveCamera() { _attributes = {}; }

	// The body stands as its skin does, and the skin knows where it stands.
	void AlignBody() const;

	void ApplyVelocity(const Vector3& velocity) const;

	void SetAnimatorRunState(float speed) const;
	void SetAnimatorMoveDirection(Vector2 lookDirection, const Vector3& velocity, float scale) const;

	// Nobody told it to go anywhere.
	void ForgetWay() const;

	ICameraManager& CameraManager;

private:
	Subscription _attributes;
};

} // namespace rooftop
