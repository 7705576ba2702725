/*
 * Three small components for cutscene cameras. When enabled, one ends the current camera blend if
 * there is a player, and another switches its own object off if a sphere above a given point is
 * blocked. The third passes its speed to a timeline while that plays.
 */
#include "game/camera/cutscene/CutsceneCameras.h"

#include "base/container/Container.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/timeline/TimelinePlayer.h"
#include "game/camera/ICameraManager.h"
#include "game/units/IPlayerProvider.h"

namespace rooftop {

DESCRIBE_DERIVED(CutsceneCameraActivationHandler, Component)
DESCRIBE_DERIVED(SafeFatalityCameraController, Component, SphereCenter, SphereRadius, ObstacleLayerMask)
DESCRIBE_DERIVED(CutsceneTimeScale, Component, TimeScale)

void CutsceneCameraActivationHandler::Construct(const IPlayerProvider& player, ICameraManager& cameras)
{
	_player = &player;
	_cameras = &cameras;
}

void CutsceneCameraActivationHandler::WhenEnabled()
{
	if (_player->Player())
		_cameras->CompleteCurrentBlend();
}

void SafeFatalityCameraController::WhenEnabled()
{
	constexpr float Gap = 0.5f; // above the ground
	// The sphere is lifted by its radius plus the gap so that the ground itself does not count as
	// an obstacle: with radius 1 its middle is 1.5 and its lowest point 0.5 above `SphereCenter`.
	const Vector3 middle = SphereCenter->Position() + Vector3::Up * (SphereRadius + Gap);
	if (!Physics::Current().IsFree(Volume::Sphere(middle, SphereRadius), ObstacleLayerMask))
		Object().SetActive(false);
}

void CutsceneTimeScale::Animate()
{
	if (auto* cutscene = Object().Find<TimelinePlayer>(); cutscene && cutscene->IsPlaying())
		cutscene->Speed = TimeScale;
}

} // namespace rooftop
