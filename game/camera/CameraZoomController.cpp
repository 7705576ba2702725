/*
 * Plays a zoom as a routine that writes the curve's value to the follow camera once a frame and
 * clears it at the end.
 */
#include "game/camera/CameraZoomController.h"

#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/camera/CameraEffects.h"
#include "game/camera/sideview/CameraFollow.h"

namespace rooftop {

DESCRIBE_DERIVED(CameraZoomController, Component, FollowCamera)

void CameraZoomController::Zoom(const ZoomSettings& config)
{
	if (config.Duration > 0 && !config.ZoomCurve.IsEmpty())
		_zoomRoutine.Start(Play(config));
}

// Takes the settings by value, since a caller's reference could dangle once the routine is
// suspended.
Flow<> CameraZoomController::Play(ZoomSettings config)
{
	FollowCamera->ZoomToPlayer = config.PlayerInFocus;
	const Clock& clock = FrameLoop::Current().Time();
	const double start = clock.UnscaledTime();
	// Unscaled time keeps the length real during slow motion: with a duration of 0.5, 0.2 seconds
	// after the start give 0.4. The division relies on the check in `Zoom`.
	for (float part = 0; part <= 1; part = static_cast<float>(clock.UnscaledTime() - start) / config.Duration)
	{
		FollowCamera->Zoom = config.ZoomCurve.Evaluate(part) * config.Zoom;
		co_await NextFrame();
	}
	// The last frame rarely falls exactly on 1, so the curve's end can't be relied on to bring the
	// camera back.
	FollowCamera->Zoom = 0;
	FollowCamera->ZoomToPlayer = false;
}

} // namespace rooftop
