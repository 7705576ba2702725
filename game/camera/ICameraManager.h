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

	// The rig that shows play now. In the lobby, and while a skill's own camera has the picture, it is that of `Game`.
	virtual IThirdPersonCamera* PlayerCamera() const = 0;
	virtual ILobbyCamera* LobbyCamera() const = 0;

	// The camera that the player looks through; null if there is none.
	virtual Camera* MainCamera() const = 0;

	// These let the player feel what happens. They do nothing if his camera can't do it, or if the settings last no time.
	void Shake(float intensity) const;
	void Shake(const ShakeCameraSettings& settings) const;
	void SlowDown(float duration) const; // real seconds
	void SlowDown(const SlowMotionSettings& settings) const;
	void Zoom(const ZoomSettings& settings) const; // in the view from the side

	// Whether the player's finger turns the camera now.
	bool IsControlledByJoystick = false;

	// Whether anything is drawn at all.
	virtual void SetPhysicalCameraEnabled(bool isEnabled) = 0;

	// Draws what this type needs: nothing while a cutscene has the picture. `SetCamera` does the same.
	virtual void UpdatePhysicalCameraState(CameraType camera) = 0;

	virtual void SetCamera(CameraType camera) = 0;
	virtual IThirdPersonCamera* GetCamera(CameraType camera) const = 0; // null for a type without a rig

	virtual void SetLobbyTarget(Ref<SceneObject> target) = 0;
	virtual void SetTarget(Ref<SceneObject> target) = 0;

	// Puts a rig where the picture is seen from now, with the same heading, so that it can take over unnoticed.
	virtual void ResetCameraPosition(IThirdPersonCamera& camera) = 0;

	// Seconds that the camera takes to catch up. They change bit by bit, unless they are set at once.
	virtual void SetCameraDamping(CameraType camera, const Vector3& damping, bool setImmediately) = 0;

	virtual void CompleteCurrentBlend() = 0;
	virtual void EnableCamera2D(bool isEnabled) = 0;
	virtual void SetCurrentFOV(float fov) = 0;
	virtual void UpdateCameraConfigs(const CameraConfigSet& configs) = 0;

	// The camera of play forgets how the hero ran and looked around, so that what is repeated looks the same.
	virtual void TuneAnew() {}
};

} // namespace rooftop
