/*
 * Draws a cutscene's web for a given moment, with no clock of its own. The track picks the last
 * clip that has weight and works out the two ends, and the component turns the weight into
 * progress and draws the line or hides it.
 */
#include "game/skills/webs/MathWebTrack.h"

#include "engine/scene/SceneObject.h"
#include "game/skills/MathWebConfig.h"

namespace rooftop {

DESCRIBE_DERIVED(MathWebClip, TimelineClip, State, Behaviour, SpawnAnchor, ConnectionAnchor)
DESCRIBE_DERIVED(TimelineMathWeb, Component)
DESCRIBE_DERIVED(MathWebTrack, TimelineTrack, Target, Clips)

void TimelineMathWeb::Hide()
{
	_state = WebState::None;
	_look.Hide();
}

void TimelineMathWeb::Draw(const MathWebClip& clip, float weight, const Vector3& from, const Vector3& to)
{
	if (clip.State == WebState::None || !clip.Behaviour)
		return Hide();
	// New waves come only with a change of state, since shaking at each call would make the line
	// flicker.
	if (std::exchange(_state, clip.State) != clip.State)
		_look.Shake(clip.Behaviour.get());
	// A falling web runs against its weight: at weight 0.25 it is 0.75 of the way through.
	const float part = clip.State == WebState::Destroy ? 1 - weight : weight;
	_look.Draw(clip.State, *clip.Behaviour, part, static_cast<float>(clip.Duration), from, to);
}

void MathWebTrack::Show(double time)
{
	if (!Target)
		return;
	const MathWebClip* shown = nullptr;
	Vector3 start, finish;
	for (const MathWebClip& clip : Clips)
	{
		if (clip.WeightAt(time) <= 0)
			continue;
		shown = &clip;
		// A clip without an anchor takes over the end from an earlier clip that is active at the
		// same time.
		start = clip.SpawnAnchor ? clip.SpawnAnchor->Position() : start;
		finish = clip.ConnectionAnchor ? clip.ConnectionAnchor->Position() : finish;
		if (clip.State == WebState::Spawned)
		{
			_start = start;
			_finish = finish;
		}
	}
	if (!shown)
		Target->Hide();
	else if (shown->State == WebState::Destroy)
		Target->Draw(*shown, shown->WeightAt(time), _start, _finish);
	else
		Target->Draw(*shown, shown->WeightAt(time), start, finish);
}

} // namespace rooftop
