/*
 * Plays another timeline as each clip begins; `_begun` counts the clips begun in list order, so
 * they must be sorted by start.
 */
#include "engine/timeline/PartTrack.h"

namespace rooftop {

DESCRIBE_DERIVED(PartTrack, TimelineTrack, Target, Clips)

void PartTrack::Stop()
{
	if (Target)
		Target->Stop();
}

void PartTrack::Show(double time)
{
	// Counts anew from the first clip, so after a jump `Reach` goes on from the right one.
	for (_begun = 0; _begun < Clips.Count() && Clips[_begun].Start <= time; ++_begun)
		if (Target)
		{
			Target->SetTime(time - Clips[_begun].Start);
			Target->Evaluate();
		}
}

void PartTrack::Reach(double time)
{
	for (; _begun < Clips.Count() && Clips[_begun].Start <= time; ++_begun)
		if (Target)
			Target->Play();
}

} // namespace rooftop
