/*
 * Places a camera on a ring around what it follows, with ring and behaviour mixed from three
 * authored levels by the vertical axis. Move advances the axes first, as the rig, the heading and
 * the orbit are all read from them. It then recentres, catches up with the target and turns to
 * LookAt. Trembling is added only in View, so the object's own rotation stays steady.
 */
#include "engine/cameras/FreeLookCamera.h"

#include "engine/cameras/CameraDamping.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(CameraOrbit, Height, Radius)
DESCRIBE(CameraOrbits, Top, Middle, Bottom)
DESCRIBE(CameraNoise, Amplitude, Frequency)
DESCRIBE(CameraRig, Damping, Noise)
DESCRIBE_DERIVED(FreeLookCamera, VirtualCamera, Horizontal, Vertical, Orbits, TopRig, MiddleRig, BottomRig,
	IsRecentering, RecenteringDelay, RecenteringTime)

namespace {

// The two of three between which a height lies, and how far it is on the way.
template<class T>
struct Neighbours
{
	// References, so what is passed in must outlive this object.
	const T& Lower;
	const T& Upper;
	float Part;

	// Height 0.75 lies between middle and top with Part 0.75 * 2 - 1 = 0.5; at exactly 0.5 it is
	// the middle with Part 0.
	Neighbours(const T& bottom, const T& middle, const T& top, float height)
		: Lower(height < 0.5f ? bottom : middle), Upper(height < 0.5f ? middle : top),
		  Part(height < 0.5f ? height * 2 : height * 2 - 1) {}
};

} // namespace

CameraRig FreeLookCamera::Rig() const
{
	const Neighbours near(BottomRig, MiddleRig, TopRig, Vertical.Value);
	return {.Damping = Lerp(near.Lower.Damping, near.Upper.Damping, near.Part),
		.Noise = {.Amplitude = Lerp(near.Lower.Noise.Amplitude, near.Upper.Noise.Amplitude, near.Part),
			.Frequency = Lerp(near.Lower.Noise.Frequency, near.Upper.Noise.Frequency, near.Part)}};
}

CameraOrbit FreeLookCamera::Orbit() const
{
	const Neighbours near(Orbits->Bottom, Orbits->Middle, Orbits->Top, Vertical.Value);
	return {Lerp(near.Lower.Height, near.Upper.Height, near.Part),
		Lerp(near.Lower.Radius, near.Upper.Radius, near.Part)};
}

void FreeLookCamera::Move(float seconds, bool isCut)
{
	Horizontal.Move(seconds);
	Vertical.Move(seconds);
	const CameraRig rig = Rig();
	if (isCut)
		_idleTime = _noisePhase = 0;
	// The phase is summed up step by step, so a frequency that changes with the height doesn't
	// make the trembling jump.
	_noisePhase += seconds * rig.Noise.Frequency;
	if (!Follow)
		return Turn();

	// This needs Follow, and comes before the heading is read so that the new heading counts in
	// this frame.
	Recenter(seconds);
	const Quaternion heading = Quaternion::FromAxis(Vector3::Up, Horizontal.Value);
	const Vector3 goal = Follow->Position() + FollowOffset;
	// Turned into the heading's axes and back, so that the rig's damping applies sideways, upwards
	// and forwards.
	_followed = isCut ? goal : _followed + heading * Damped(heading.Inverse() * (goal - _followed), rig.Damping, seconds);
	const CameraOrbit orbit = Orbit();
	Object().SetPosition(_followed + heading * Vector3{0, orbit.Height, -orbit.Radius});
	Turn();
}

void FreeLookCamera::Recenter(float seconds)
{
	_idleTime = Horizontal.Input == 0 ? _idleTime + seconds : 0;
	if (!IsRecentering || _idleTime < RecenteringDelay)
		return;
	const Vector3 forward = Follow->Forward();
	const float heading = Atan2(forward.x, forward.z) * DegreesPerRadian;
	// Takes the shorter way round: from -170 to 170 is 340, which becomes -20.
	const float way = std::remainder(heading - Horizontal.Value, 360.0f);
	Horizontal.Value += Damped(way, RecenteringTime, seconds);
}

CameraView FreeLookCamera::View() const
{
	CameraView view = VirtualCamera::View();
	const float amplitude = Rig().Noise.Amplitude;
	if (amplitude == 0)
		return view;
	const float phase = _noisePhase * 2 * Pi; // uneven factors, so that it doesn't look like a swing
	const Vector3 angles = {Sin(phase), Sin(phase * 0.73f + 1), Sin(phase * 1.31f + 2)};
	view.Rotation = view.Rotation * Quaternion::FromEuler(angles * amplitude);
	return view;
}

} // namespace rooftop
