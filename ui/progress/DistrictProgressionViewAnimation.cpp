/*
 * Builds the tween sequences that open the district screen and switch its content behind a fade.
 * Both bring the fade to full in FadeTime and run the caller's action there, and Enter adds the
 * arrival of background and body from that same moment.
 */
#include "ui/progress/DistrictProgressionViewAnimation.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "studio/tweens/TweenUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionViewAnimation, ViewPart, FadeCanvasGroup, MainWrapperCanvasGroup,
	BackgroundTransform, BodyWrapperCanvasGroup)

namespace {

constexpr float FadeTime = 0.25f;

} // namespace

void DistrictProgressionViewAnimation::WhenCreated()
{
	// Enter starts the body from this position on each run; otherwise its moves of 25 would add
	// up.
	_bodyPosition = BodyWrapperCanvasGroup->Object().Find<Rectangle>()->Position();
}

void DistrictProgressionViewAnimation::ResetFade() { FadeCanvasGroup->Opacity = 0; }

Sequence DistrictProgressionViewAnimation::PlayBackgroundAnimation()
{
	BackgroundTransform->SetLocalScale(Vector3::One * 1.15f);
	Sequence zoom = Sequence::Create();
	zoom.Append(ObjectTweens::ScaleTo(*BackgroundTransform, Vector3::One, 2).SetEase(Ease::InOutQuad));
	zoom.SetUnscaled();
	return zoom;
}

Sequence DistrictProgressionViewAnimation::PlayOpenAnimation(const std::function<void()>& action)
{
	MainWrapperCanvasGroup->Opacity = 0;
	FadeCanvasGroup->Opacity = 0;
	Sequence sequence = Sequence::Create();
	sequence.Append(TweenUtility::FadeTo(*FadeCanvasGroup, 1, FadeTime).SetEase(Ease::InCirc));
	sequence.Call([this, action] {
		if (action)
			action();
		// Unlike in PlayFadeInOutAnimation the cover drops at once, and the content, transparent
		// until now, turns opaque.
		ResetFade();
		MainWrapperCanvasGroup->Opacity = 1;
	});
	Enter(sequence, FadeTime);
	return sequence;
}

Sequence DistrictProgressionViewAnimation::PlayFadeInOutAnimation(const std::function<void()>& action)
{
	FadeCanvasGroup->Opacity = 0;
	Sequence sequence = Sequence::Create();
	sequence.Append(TweenUtility::FadeTo(*FadeCanvasGroup, 1, FadeTime).SetEase(Ease::InCirc));
	sequence.Call([action] {
		if (action)
			action();
	});
	sequence.Insert(FadeTime, TweenUtility::FadeTo(*FadeCanvasGroup, 0, FadeTime).SetEase(Ease::OutCirc));
	Enter(sequence, FadeTime);
	return sequence;
}

// The background moves back, the body rises into its place.
void DistrictProgressionViewAnimation::Enter(Sequence& sequence, float start)
{
	Rectangle& body = *BodyWrapperCanvasGroup->Object().Find<Rectangle>();
	// A tween of no length holds these starting values back until the sequence reaches start. Set
	// directly, they would make the old content jump before it is covered.
	sequence.Insert(start, Tween::Run(0, [this, &body](float) {
		BackgroundTransform->SetLocalScale(Vector3::One * 1.15f);
		body.SetPosition(_bodyPosition);
		BodyWrapperCanvasGroup->Opacity = 0;
	}));
	sequence.Insert(start, ObjectTweens::ScaleTo(*BackgroundTransform, Vector3::One, 2).SetEase(Ease::InOutQuad));
	// With start at 0.25 the body stops at 0.75 seconds and is opaque at 1.25, while the zoom
	// lasts until 2.25.
	sequence.Insert(start, Tween::By(body, &Rectangle::Position, &Rectangle::SetPosition, Vector2{0, 25}, 0.5f));
	sequence.Insert(start, TweenUtility::FadeTo(*BodyWrapperCanvasGroup, 1, 1));
	// A sequence cut short could leave the cover up or the content transparent, so the handler
	// restores all three opacities.
	sequence.SetUnscaled().SetTarget(*this).OnKill([this] {
		ResetFade();
		MainWrapperCanvasGroup->Opacity = 1;
		BodyWrapperCanvasGroup->Opacity = 1;
	});
}

} // namespace rooftop
