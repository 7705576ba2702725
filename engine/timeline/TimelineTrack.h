#pragma once

#include "engine/scene/Component.h"
#include "engine/timeline/TimelineClip.h"

#include <algorithm>

namespace rooftop {

// One line of a timeline: its clips, and what they act on. Most kinds derive from `TrackOf`. It remembers how far it has
// played, so no saved document can hold one.
class TimelineTrack : public Polymorphic, public Referable
{
public:
	// What the track acts on; not set where there is none.
	virtual AnyRef Bound() const = 0;

	// Makes the track act on another thing. A kind that it can't act on is an error.
	virtual void Bind(SceneObject& object) = 0;
	virtual void Bind(Component& component) = 0;

	// The time at which its last clip ends.
	virtual double End() const = 0;

	// Called each time that its timeline begins to play, and when that stops.
	virtual void Start() {}
	virtual void Stop() {}

	// Shows everything as it is at that time.
	virtual void Show(double time) = 0;

	// Called when the timeline has run on to that time by itself.
	virtual void Reach(double time) { Show(time); }

	DESCRIBED(TimelineTrack)

protected:
	[[noreturn]] void ThrowCannotBind(std::string_view kind) const;
};

//     class LightTrack : public TrackOf<Light, LightClip> { ... void Show(double time) override; ... };
//     DESCRIBE_DERIVED(LightTrack, TimelineTrack, Target, Clips)
template<class Thing, class Clip>
class TrackOf : public TimelineTrack
{
public:
	Ref<Thing> Target;
	List<Clip> Clips = Empty;

	AnyRef Bound() const override { return Target; }

	void Bind(SceneObject& object) override
	{
		if constexpr (std::is_same_v<Thing, SceneObject>)
			Target = object;
		else
			ThrowCannotBind("SceneObject");
	}

	void Bind(Component& component) override
	{
		if constexpr (!std::is_same_v<Thing, SceneObject>)
			if (auto* target = dynamic_cast<Thing*>(&component))
				return void(Target = *target);
		ThrowCannotBind(component.Kind().Name);
	}

	double End() const override
	{
		double end = 0;
		for (const Clip& clip : Clips)
			end = std::max(end, clip.End());
		return end;
	}
};

} // namespace rooftop
