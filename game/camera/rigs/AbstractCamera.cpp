/*
 * Carries out the shared camera operations on whatever engine camera `Driven` returns, and turns
 * it through the two axes that `FindAxes` hands over; a rig without axes reads as zero and ignores
 * being turned. Input gets through only while it is enabled, but rotations are written regardless.
 * Timed turns rely on this: `RotateToAngle` starts a flow that holds the input off and writes the
 * rotations in each frame.
 */
#include "game/camera/rigs/AbstractCamera.h"

#include "engine/cameras/CameraAxis.h"
#include "engine/cameras/TargetGroup.h"
#include "engine/cameras/VirtualCamera.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/CameraEffects.h"
#include "game/camera/rigs/CamShake.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(AbstractCamera, Component, Targets, ShakeComponent, BaseRotation)

namespace {

// Angles beyond half a turn to the right become angles to the left, below 0.
float WithinHalfTurn(float angle)
{
	if (angle > 360)
		angle = std::fmod(angle, 360.0f);
	return angle > 180 ? angle - 360 : angle;
}

} // namespace

float AbstractCamera::FOV() const { return Driven().FieldOfView; }
void AbstractCamera::SetFOV(float fov) { Driven().FieldOfView = fov; }
SceneObject& AbstractCamera::Transform() const { return Driven().Object(); }
Vector3 AbstractCamera::Position() const { return Transform().Position(); }
bool AbstractCamera::IsActive() const { return Object().IsActiveInHierarchy(); }
void AbstractCamera::SetIsActive(bool isActive) { Object().SetActive(isActive); }

Vector2 AbstractCamera::Forward() const
{
	const Vector2 forward = Vector2Utility::ToHorizontalVector2(Transform().Forward());
	// Looking straight up or down leaves almost no horizontal part to normalise, so the result is
	// zero then.
	return forward.Length() > 1e-5f ? forward.Normalized() : Vector2::Zero;
}

void AbstractCamera::Reset()
{
	SetAxisRotationsInput(Vector2::Zero);
	SetAxisRotations(BaseRotation);
}

// --- Whom it follows

void AbstractCamera::SetFollowTarget(Ref<SceneObject> unit)
{
	// With a group, the remembered target and `Follow` stay as they are. Without one, a null unit
	// ends the following, but the rig keeps its place.
	if (!Targets)
	{
		_unitTarget = unit;
		Driven().Follow = unit;
	}
	if (unit)
		Object().SetPosition(unit->Position());
}

void AbstractCamera::SetTargets(const std::vector<Ref<SceneObject>>& units)
{
	// An empty list empties the group. Without a group it leaves `LookAt` alone, and of several
	// units the last is looked at.
	if (Targets)
	{
		Targets->Targets.Clear();
		for (const Ref<SceneObject>& unit : units)
			Targets->Targets.Add({.Object = unit});
	}
	else if (!units.empty())
		Driven().LookAt = units.back();
}

// --- How it is turned

Vector2 AbstractCamera::AxisRotations() const
{
	const auto axes = FindAxes();
	return axes ? Vector2(axes->Horizontal.Value, axes->Vertical.Value) : Vector2::Zero;
}

void AbstractCamera::SetAxisRotations(Vector2 rotations)
{
	if (const auto axes = FindAxes())
	{
		axes->Horizontal.Value = rotations.x;
		axes->Vertical.Value = rotations.y;
	}
}

Vector2 AbstractCamera::AxisRotationsInput() const
{
	const auto axes = FindAxes();
	return axes ? Vector2(axes->Horizontal.Input, axes->Vertical.Input) : Vector2::Zero;
}

void AbstractCamera::SetAxisRotationsInput(Vector2 input)
{
	if (!_isInputEnabled)
		return;
	if (const auto axes = FindAxes())
	{
		axes->Horizontal.Input = input.x;
		axes->Vertical.Input = input.y;
	}
}

void AbstractCamera::SetEnabledInput(bool isEnabled)
{
	// Zero must go in first: once input is disabled the call would be ignored, and the last input
	// would stay on the axes.
	SetAxisRotationsInput(Vector2::Zero);
	_isInputEnabled = isEnabled;
}

void AbstractCamera::RotateToAngle(float duration, Vector2 from, Vector2 to)
{
	// From 350 to 10 the way is 340, so it isn't direct: the angles become -10 and 10, and the
	// camera turns by 20 degrees.
	const float way = std::abs(from.x - to.x);
	_turn.Stop();
	_turn.Start(Rotate(duration, from, to, from.x < to.x ? way < 180 : way <= 180));
}

Flow<> AbstractCamera::Rotate(float duration, Vector2 from, Vector2 to, bool isDirect)
{
	TemporaryChanges meanwhile;
	meanwhile.Set(CameraInput(), static_cast<IThirdPersonCamera&>(*this), false);
	if (!isDirect)
	{
		from.x = WithinHalfTurn(from.x);
		to.x = WithinHalfTurn(to.x);
	}
	const Clock& clock = FrameLoop::Current().Time();
	for (float time = 0; time < duration; time += clock.DeltaTime())
	{
		const Vector2 now = Lerp(from, to, time / duration);
		// A direct turn from 170 to 200 passes 185 halfway, which is written as -175.
		SetAxisRotations({isDirect ? WithinHalfTurn(now.x) : now.x, now.y});
		co_await NextFrame();
	}
}

// --- Shaking

void AbstractCamera::Shake(float scale)
{
	if (ShakeComponent)
		ShakeComponent->Shake(scale);
}

void AbstractCamera::Shake(const ShakeCameraSettings& settings)
{
	if (ShakeComponent)
		ShakeComponent->Shake(settings.Amplitude, settings.Duration);
}

} // namespace rooftop
