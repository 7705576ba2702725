#pragma once

#include "engine/timeline/PositionLink.h"
#include "engine/timeline/TimelineTrack.h"
#include "game/skills/webs/WebLine.h"

namespace rooftop {

struct MathWebClip : TimelineClip
{
	WebState State = WebState::Spawn; // the clip's weight shows how far: a web grows as it rises
	std::shared_ptr<const MathWebData> Behaviour;
	Ref<PositionLink> SpawnAnchor;
	Ref<PositionLink> ConnectionAnchor;

	DESCRIBED(MathWebClip)
};

// A web in a cutscene, which a `MathWebTrack` draws moment by moment.
class TimelineMathWeb : public Component
{
public:
	void Draw(const MathWebClip& clip, float weight, const Vector3& from, const Vector3& to);
	void Hide();

	void WhenCreated() override { _look.Create(Object()); }

	DESCRIBED(TimelineMathWeb)

private:
	WebLine _look;
	WebState _state = WebState::None;
};

// Where clips overlap, the later one counts. A web that goes stays where it was when it was whole.
class MathWebTrack : public TrackOf<TimelineMathWeb, MathWebClip>
{
public:
	void Show(double time) override;

	DESCRIBED(MathWebTrack)

private:
	Vector3 _start, _finish;
};

} // namespace rooftop
