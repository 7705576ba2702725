#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"
#include "game/camera/ICharacterCameraConfiguration.h"

namespace rooftop {

class Camera;
class ILobbyCamera;
class IThirdPersonCamera;
class SceneObject;
class VirtualCamera;
struct ShakeCameraSettings;
struct SlowMotionSettings;
struct Vector3;
struct ZoomSettings;

// The one owner of the game's cameras. Nobody switches a camera on by himself: he names a type.
class ICameraManager
{
public:
	virtual ~ICameraManager() = default;

	Event<Ref<VirtualCamera>, Ref<VirtualCamera>> OnCameraActivate; // the one that takes over, the one before

	// The rig of play in use; that of `Game` where the current type has none for play.
	virtual IThirdPersonCamera* PlayerCamera() const = 0;
	virtual ILobbyCamera* LobbyCamera() const = 0;

	// The one that the player looks through; null where there is none.
	virtual Camera* MainCamera() const = 0;

	// Lets the player feel what happens. Nothing comes of it where his camera can't do it, or of settings that last no time.
	void Shake(float intensity) const;
	void Shake(const ShakeCameraSettings& settings) const;
	void SlowDown(float duration) const; // real seconds
	void SlowDown(const SlowMotionSettings& settings) const;
	void Zoom(const ZoomSettings& settings) const; // in the view from the side

	// The player's finger turns the camera.
	bool IsControlledByJoystick = false;

	// Whether anything is drawn at all.
	virtual void SetPhysicalCameraEnabled(bool isEnabled) = 0;

	// Draws as a type asks: nothing while a cutscene has the picture. `SetCamera` sees to it, too.
	virtual void UpdatePhysicalCameraState(CameraType camera) = 0;

	virtual void SetCamera(CameraType camera) = 0;
	virtual IThirdPersonCamera* GetCamera(CameraType camera) const = 0; // null for a type without a rig

	virtual void SetLobbyTarget(Ref<SceneObject> target) = 0;
	virtual void SetTarget(Ref<SceneObject> target) = 0;

	// Puts a rig behind the player again.
	virtual void ResetCameraPosition(IThirdPersonCamera& camera) = 0;

	// Seconds to catch up, reached bit by bit unless it is set at once.
	virtual void SetCameraDamping(CameraType camera, const Vector3& damping, bool setImmediately) = 0;

	virtual void CompleteCurrentBlend() = 0;
	virtual void EnableCamera2D(bool isEnabled) = 0;
	virtual void SetCurrentFOV(float fov) = 0;
	virtual void UpdateCameraConfigs(const CameraConfigSet& configs) = 0;
};

} // namespace rooftop
