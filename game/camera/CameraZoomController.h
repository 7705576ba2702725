#pragma once

#include "engine/scene/Component.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class CameraFollow;
struct ZoomSettings;

// Moves the camera of the view from the side closer or farther away for a moment of real time. The newest zoom counts.
class CameraZoomController : public Component
{
public:
	Ref<CameraFollow> FollowCamera;

	void Zoom(const ZoomSettings& config); // does nothing without a duration

	DESCRIBED(CameraZoomController)

private:
	Flow<> Play(ZoomSettings config);

	CoroutineContainer _zoomRoutine;
};

} // namespace rooftop
