/*
 * Passes effects on to whatever can play them: shakes go to the rig from `PlayerCamera`, slow
 * motion and zoom to components on the main camera's object. If the rig, the camera or the
 * component is missing, the request is dropped silently, so callers needn't check first.
 */
#include "game/camera/ICameraManager.h"

#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/CamSlowMotionDelay.h"
#include "game/camera/CameraEffects.h"
#include "game/camera/CameraZoomController.h"
#include "game/camera/IThirdPersonCamera.h"

namespace rooftop {

// A component of the camera that the player looks through; null if there is none.
template<class Part>
static Part* FindOnMainCamera(const ICameraManager& cameras)
{
	// Looked up anew at each call, so a change of the main camera takes effect at once.
	const Camera* camera = cameras.MainCamera();
	return camera ? camera->Object().Find<Part>() : nullptr;
}

void ICameraManager::Shake(float intensity) const
{
	IThirdPersonCamera* camera = PlayerCamera();
	if (camera && intensity > 0)
		camera->Shake(intensity);
}

void ICameraManager::Shake(const ShakeCameraSettings& settings) const
{
	IThirdPersonCamera* camera = PlayerCamera();
	// Both must be above 0; otherwise the rig isn't called at all.
	if (camera && settings.Amplitude > 0 && settings.Duration > 0)
		camera->Shake(settings);
}

void ICameraManager::SlowDown(float duration) const
{
	if (auto* slowMotion = FindOnMainCamera<CamSlowMotionDelay>(*this))
		slowMotion->StartSlowMotionDelay(duration);
}

void ICameraManager::SlowDown(const SlowMotionSettings& settings) const
{
	if (auto* slowMotion = FindOnMainCamera<CamSlowMotionDelay>(*this))
		slowMotion->StartSlowMotion(settings);
}

void ICameraManager::Zoom(const ZoomSettings& settings) const
{
	if (auto* zoom = FindOnMainCamera<CameraZoomController>(*this))
		zoom->Zoom(settings);
}

} // namespace rooftop
