#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"

namespace rooftop {

// A moment at which a clip calls a method of the components on its object; see ClipListener.
struct ClipEvent
{
	float Time = 0; // seconds
	std::string Method;
	std::string Argument; // a text, or the name of an asset

	DESCRIBED(ClipEvent)
};

// A curve for each axis.
struct VectorCurve
{
	Curve x;
	Curve y;
	Curve z;

	bool IsEmpty() const { return x.IsEmpty() && y.IsEmpty() && z.IsEmpty(); }

	// Axes without keys take their value from `otherwise`.
	Vector3 Evaluate(float time, const Vector3& otherwise = {}) const;

	DESCRIBED(VectorCurve)
};

// How an object moves within its parent. Axes without keys are left alone; a rotation takes them as 0.
struct ObjectCurves
{
	std::string Path; // from the object that plays the clip; by default it is that object
	VectorCurve Position;
	VectorCurve Rotation; // degrees
	VectorCurve Scale;

	DESCRIBED(ObjectCurves)
};

// How a number changes that is a member of a component.
struct MemberCurve
{
	std::string Path;
	std::string Component;
	std::string Member;
	rooftop::Curve Curve;

	DESCRIBED(MemberCurve)
};

// A movement that lasts a while. The game times its hits by the events.
struct AnimationClip
{
	std::string Name;
	float Length = 1; // seconds
	bool IsLooping = false;
	List<ClipEvent> Events = Empty; // in the order of their times
	VectorCurve RootPosition;       // how far it carries whoever plays it, in his own directions
	Curve RootTurn;                 // and how many degrees it turns him about his upright axis
	List<ObjectCurves> Objects = Empty;
	List<MemberCurve> Members = Empty;

	void Check();

	DESCRIBED(AnimationClip)
};

} // namespace rooftop
