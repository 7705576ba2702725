/*
 * Moves a timeline track from a proxy to its replacement, finding the track by what it is bound to
 * now.
 */
#include "game/flow/cutscenes/CutsceneRebindUtility.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "engine/timeline/TimelinePlayer.h"

namespace rooftop::CutsceneRebindUtility {

namespace {

template<class Thing>
void RebindFirst(TimelinePlayer& timeline, const Thing& proxy, Thing& replacement)
{
	const Ref<const Thing> key = proxy;
	// Unbound tracks are passed over, and without a match nothing changes. Only one track moves in
	// a call: if two act on the proxy, a second call finds the other, since the first is on the
	// replacement by then.
	for (const Owned<TimelineTrack>& track : timeline.Tracks)
		if (const AnyRef bound = track->Bound(); bound && bound.IsSameAs(key))
			return track->Bind(replacement);
}

} // namespace

void Rebind(TimelinePlayer& timeline, const SceneObject& proxy, SceneObject& replacement)
{
	RebindFirst(timeline, proxy, replacement);
}

void Rebind(TimelinePlayer& timeline, const Component& proxy, Component& replacement)
{
	RebindFirst(timeline, proxy, replacement);
}

Animator& GetObjectAnimator(SceneObject& object) { return object.FindOrAdd<Animator>(); }

} // namespace rooftop::CutsceneRebindUtility
