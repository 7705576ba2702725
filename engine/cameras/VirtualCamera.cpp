/*
 * Supplies the plain virtual camera: it takes its position from Follow and its direction from
 * LookAt, each only if set.
 */
#include "engine/cameras/VirtualCamera.h"

#include "engine/cameras/CameraLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(VirtualCamera, Component, FieldOfView, Priority, Follow, LookAt, FollowOffset)

CameraView VirtualCamera::View() const { return {Object().Position(), Object().Rotation(), FieldOfView}; }

void VirtualCamera::Move(float, bool)
{
	if (Follow)
		Object().SetPosition(Follow->Position() + FollowOffset);
	// Turns after moving, because the direction is measured from the new position.
	Turn();
}

void VirtualCamera::Turn()
{
	if (LookAt)
		Object().SetRotation(Quaternion::Look(LookAt->Position() - Object().Position()));
}

void VirtualCamera::WhenEnabled()
{
	// Makes CameraLoop pass the next move as a cut.
	_isNew = true;
	CameraLoop::Current().Add(*this);
}

void VirtualCamera::WhenDisabled() { CameraLoop::Current().Remove(*this); }

} // namespace rooftop
