#pragma once

#include "engine/scene/SceneObject.h"
#include "engine/timeline/TimelineTrack.h"

namespace rooftop {

// Its object is active during the clips, and after the timeline's end as the last moment left it.
class ActivationTrack : public TrackOf<SceneObject, TimelineClip>
{
public:
	void Show(double time) override;

	DESCRIBED(ActivationTrack)
};

} // namespace rooftop
