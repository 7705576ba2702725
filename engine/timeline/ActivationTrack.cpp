/*
 * Switches the target on while the time lies in one of the clips, start included and end excluded,
 * and off otherwise.
 */
#include "engine/timeline/ActivationTrack.h"

namespace rooftop {

DESCRIBE_DERIVED(ActivationTrack, TimelineTrack, Target, Clips)

void ActivationTrack::Show(double time)
{
	if (Target)
		Target->SetActive(std::any_of(
			Clips.begin(), Clips.end(), [&](auto& clip) { return clip.Start <= time && time < clip.End(); }));
}

} // namespace rooftop
