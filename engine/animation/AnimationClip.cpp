/*
 * Describes clips as records and checks that they can be played: they have a length, their events
 * are in order, and their curves move numbers that exist.
 */
#include "engine/animation/AnimationClip.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(ClipEvent, Time, Method, Argument)
DESCRIBE(VectorCurve, x, y, z)
DESCRIBE(ObjectCurves, Path, Position, Rotation, Scale)
DESCRIBE(MemberCurve, Path, Component, Member, Curve)
DESCRIBE(AnimationClip, Name, Length, IsLooping, Events, RootPosition, RootTurn, Objects, Members)
RULE(AnimationClip, Name, Defines("clip"))

namespace {

// An unknown component counts as no number, just like a member that is missing or not a float.
bool IsNumber(const MemberCurve& curve)
{
	const Description* kind = FindKind(curve.Component);
	return kind && std::ranges::any_of(AllMembers(*kind),
		[&](const Member& member) { return member.Name == curve.Member && member.Type->Shape == Shape::Float; });
}

} // namespace

Vector3 VectorCurve::Evaluate(float time, const Vector3& otherwise) const
{
	return {x.IsEmpty() ? otherwise.x : x.Evaluate(time), y.IsEmpty() ? otherwise.y : y.Evaluate(time),
		z.IsEmpty() ? otherwise.z : z.Evaluate(time)};
}

void AnimationClip::Check()
{
	if (Length <= 0)
		throw ConfigurationException("A clip must last a while.");
	// Starting at 0 also refuses negative times. In a clip of one second, events at 0.2, 0.2 and
	// 0.5 pass, but 0.5 before 0.2 does not.
	float last = 0;
	for (const ClipEvent& event : Events)
	{
		if (event.Time < last || event.Time > Length)
			throw ConfigurationException("Events must stand within the clip, in the order of their times.");
		last = event.Time;
	}
	for (const MemberCurve& curve : Members)
		if (!IsNumber(curve))
			throw ConfigurationException(Format("There is no number {0}.{1} that a curve can move.", curve.Component, curve.Member));
}

} // namespace rooftop
