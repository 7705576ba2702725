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

// Straight from orbit to orbit.
template<class T>
T AtHeight(const T& bottom, const T& middle, const T& top, float height)
{
	return height < 0.5f ? Lerp(bottom, middle, height * 2) : Lerp(middle, top, height * 2 - 1);
}

} // namespace

void FreeLookCamera::Move(float seconds, bool isCut)
{
	Horizontal.Move(seconds);
	Vertical.Move(seconds);
	const float height = Vertical.Value;
	_noisePhase += seconds
		* AtHeight(BottomRig.Noise.Frequency, MiddleRig.Noise.Frequency, TopRig.Noise.Frequency, height);
	if (!Follow)
		return Turn();

	Recenter(seconds);
	const Quaternion heading = Quaternion::FromAxis(Vector3::Up, Horizontal.Value);
	const Vector3 damping = AtHeight(BottomRig.Damping, MiddleRig.Damping, TopRig.Damping, height);
	const Vector3 way = Follow->Position() + FollowOffset - _followed;
	_followed += isCut ? way : heading * Damped(heading.Inverse() * way, damping, seconds);

	const CameraOrbits& orbits = *Orbits;
	const Vector3 offset = {0, AtHeight(orbits.Bottom.Height, orbits.Middle.Height, orbits.Top.Height, height),
		-AtHeight(orbits.Bottom.Radius, orbits.Middle.Radius, orbits.Top.Radius, height)};
	Object().SetPosition(_followed + heading * offset);
	Turn();
}

void FreeLookCamera::Recenter(float seconds)
{
	_idleTime = Horizontal.Input == 0 ? _idleTime + seconds : 0;
	if (!IsRecentering || _idleTime < RecenteringDelay)
		return;
	const Vector3 forward = Follow->Forward();
	const float way = std::remainder(Atan2(forward.x, forward.z) * DegreesPerRadian - Horizontal.Value, 360.0f);
	Horizontal.Value += Damped(way, RecenteringTime, seconds);
}

CameraView FreeLookCamera::View() const
{
	CameraView view = VirtualCamera::View();
	const float amplitude =
		AtHeight(BottomRig.Noise.Amplitude, MiddleRig.Noise.Amplitude, TopRig.Noise.Amplitude, Vertical.Value);
	if (amplitude == 0)
		return view;
	const float phase = _noisePhase * 2 * Pi; // uneven factors, so that it doesn't look like a swing
	const Vector3 angles = {Sin(phase), Sin(phase * 0.73f + 1), Sin(phase * 1.31f + 2)};
	view.Rotation = view.Rotation * Quaternion::FromEuler(angles * amplitude);
	return view;
}

} // namespace rooftop
