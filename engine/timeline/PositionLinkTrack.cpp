/*
 * Places the target relative to the anchor of a clip that covers the time; where clips overlap,
 * the later in the list wins.
 */
#include "engine/timeline/PositionLinkTrack.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(PositionLinkClip, TimelineClip, Link, Position, Rotation)
DESCRIBE_DERIVED(PositionLinkTrack, TimelineTrack, Target, Clips)

void PositionLinkTrack::Show(double time)
{
	for (const PositionLinkClip& clip : Clips)
		if (Target && clip.Link && clip.Link->Anchor && clip.Start <= time && time < clip.End())
		{
			const SceneObject& anchor = *clip.Link->Anchor;
			// The offset is turned with the anchor before it is added, so it follows the anchor's
			// turns.
			Target->Place(anchor.Position() + anchor.Rotation() * clip.Position,
				anchor.Rotation() * Quaternion::FromEuler(clip.Rotation));
		}
}

} // namespace rooftop
