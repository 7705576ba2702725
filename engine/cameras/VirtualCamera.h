#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Placement.h"

namespace rooftop {

// How a camera sees the world.
struct CameraView
{
	Vector3 Position;
	Quaternion Rotation = Quaternion::Identity;
	float FieldOfView = 60;
};

// Says where the camera should be; CameraBlender decides whom it obeys. This kind stands where its object
// stands, or beside what it follows. Others move by rules of their own.
class VirtualCamera : public Component
{
public:
	float FieldOfView = 60;
	int Priority = 0;
	Ref<SceneObject> Follow;
	Ref<SceneObject> LookAt;
	Vector3 FollowOffset; // from what it follows, in the world's directions

	// What the camera sees now.
	virtual CameraView View() const;

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(VirtualCamera)

protected:
	// Moves and turns its object, so many seconds after the last time; with `isCut` at once to its place.
	virtual void Move(float seconds, bool isCut);

	// Turns its object towards what it looks at, if there is anything.
	void Turn();

private:
	friend class CameraLoop;

	bool _isNew = true; // it hasn't moved since it was enabled
};

} // namespace rooftop
