#pragma once

#include "base/Ref.h"
#include "base/maths/Vector2.h"

#include <vector>

namespace rooftop {

class SceneObject;

class IBaseCamera
{
public:
	virtual ~IBaseCamera() = default;

	virtual float FOV() const = 0; // degrees
	virtual void SetFOV(float fov) = 0;
};

// The camera of the lobby, behind the screens outside of play.
class ILobbyCamera : public IBaseCamera
{
};

// A rig that follows something and can be turned around it.
class ICamera : public IBaseCamera
{
public:
	virtual SceneObject& Transform() const = 0; // where it stands and looks

	// Ends all turns, and brings back the view that was authored.
	virtual void Reset() = 0;

	virtual void SetFollowTarget(Ref<SceneObject> unit) = 0;
	virtual void SetTargets(const std::vector<Ref<SceneObject>>& units) = 0; // without a `TargetGroup`, only the last counts

	// Its heading and its height, each in the units of the rig.
	virtual Vector2 AxisRotations() const = 0;
	virtual void SetAxisRotations(Vector2 rotations) = 0;

	virtual bool IsActive() const = 0;
	virtual void SetIsActive(bool isActive) = 0;

	virtual void SetCameraDistance(float distanceToTarget) = 0;
};

} // namespace rooftop
