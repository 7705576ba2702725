#pragma once

#include "engine/timeline/PositionLink.h"
#include "engine/timeline/TimelineTrack.h"

namespace rooftop {

struct PositionLinkClip : TimelineClip
{
	Ref<PositionLink> Link;
	Vector3 Position; // as the anchor sees it
	Vector3 Rotation; // degrees

	DESCRIBED(PositionLinkClip)
};

// Its object goes with the anchor of the clip that is played, and stays behind when that one ends.
class PositionLinkTrack : public TrackOf<SceneObject, PositionLinkClip>
{
public:
	void Show(double time) override;

	DESCRIBED(PositionLinkTrack)
};

} // namespace rooftop
