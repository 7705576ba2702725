/*
 * Turns the choice of a virtual camera into a view for the real one. Obey notes the change and
 * where the blend starts; Show then ages the blend and writes the result to the object and its
 * Camera.
 */
#include "engine/cameras/CameraBlender.h"

#include "engine/cameras/Camera.h"
#include "engine/cameras/CameraLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(CameraBlender, Component, BlendTime, BlendEase)

Camera& CameraBlender::Output() const { return *Object().Find<Camera>(); }

void CameraBlender::Obey(VirtualCamera* best)
{
	if (!best || best == _live.Get())
		return;
	const Ref<VirtualCamera> former = std::exchange(_live, *best);
	// A blend that is interrupted starts again from the view last shown, so the picture doesn't
	// jump.
	_start = IsBlending() || !former ? _shown : former->View();
	_blendLeft = former.IsSet() ? BlendTime : 0;
	// Raised after the blend is set up, so a listener can still cut it with CompleteBlend.
	OnActivate.Raise(_live, former);
}

void CameraBlender::Show(float seconds)
{
	if (!_live)
		return;
	_shown = _live->View();
	_blendLeft = std::max(_blendLeft - seconds, 0.0f);
	if (IsBlending())
	{
		const float part = Evaluate(BlendEase, 1 - _blendLeft / BlendTime);
		_shown = {Mix(_start.Position, _shown.Position, part), Mix(_start.Rotation, _shown.Rotation, part),
			Mix(_start.FieldOfView, _shown.FieldOfView, part)};
	}
	Object().Place(_shown.Position, _shown.Rotation);
	Output().FieldOfView = _shown.FieldOfView;
}

void CameraBlender::WhenEnabled()
{
	Object().FindOrAdd<Camera>();
	CameraLoop::Current().Add(*this);
}

void CameraBlender::WhenDisabled() { CameraLoop::Current().Remove(*this); }

} // namespace rooftop
