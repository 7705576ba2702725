/*
 * Scales an image up on a press and back on release. WhenCreated checks what the animation needs,
 * remembers the normal size and subscribes to the pointer events of its own object. The two Start
 * methods can also be called directly and share Scale, which runs one animation towards a goal.
 */
#include "studio/canvas/AnimatedImage.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/scene/SceneObject.h"
#include "studio/canvas/UiSettings.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

DESCRIBE_DERIVED(AnimatedImage, Component, Target, IsTouchEnabled)

void AnimatedImage::WhenCreated()
{
	if (!Target)
		Target = Object().Find<Image>();
	if (!Target)
		throw InvalidOperationException("There is no image to animate.");
	if (!UiSettings::Instance())
		throw InvalidOperationException("The scenes have no UiSettings.");
	// Both goals are derived from this size and not from the current one, so repeated presses
	// can't make the image drift.
	_startScale = Target->Object().LocalScale();

	auto& pointer = Object().FindOrAdd<PointerEvents>();
	// Leaving the object counts as a release too. The flag is read at each event, so it can be
	// changed at any time.
	auto release = [this](const Pointer&) {
		if (IsTouchEnabled)
			StartTouchUp();
	};
	_down = pointer.OnDown.Subscribe([this](const Pointer&) {
		if (IsTouchEnabled)
			StartTouchDown();
	});
	_up = pointer.OnUp.Subscribe(release);
	_exit = pointer.OnExit.Subscribe(release);
}

void AnimatedImage::StartTouchDown()
{
	const UiSettings& settings = *UiSettings::Instance();
	// The opposite animation has to stop first, or both would set the same scale. One that already
	// runs in this direction is left alone instead of starting afresh.
	_touchUp.Stop();
	if (!_touchDown.IsPending())
		_touchDown = Scale(_startScale + settings.ScaleDlt, settings.TouchImageLerp,
			settings.TouchAnimationDuration);
}

void AnimatedImage::StartTouchUp()
{
	const UiSettings& settings = *UiSettings::Instance();
	_touchDown.Stop();
	if (!_touchUp.IsPending())
		_touchUp = Scale(_startScale, settings.TouchUpImageLerp, settings.TouchUpAnimationDuration);
}

// The animation must go on while the button is switched off, so it runs on the UiSettings component.
Task<> AnimatedImage::Scale(const Vector3& goal, const Curve& curve, float duration) const
{
	// The lambda keeps its own reference to the image and tests it at each step, since the image
	// may be gone before the end. The curve is held by reference and must outlive the animation.
	auto apply = [target = Target, from = Target->Object().LocalScale(), goal, &curve](float fraction) {
		if (target)
			target->Object().SetLocalScale(Lerp(from, goal, curve.Evaluate(fraction)));
	};
	return CoroutineExtention::StartLerp(*UiSettings::Instance(), duration, apply, {}, true);
}

} // namespace rooftop
