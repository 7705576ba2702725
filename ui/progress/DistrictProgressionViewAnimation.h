#pragma once

#include "base/maths/Vector2.h"
#include "engine/tween/Sequence.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class CanvasGroup;

// How the screen of the districts opens, and goes from one to another behind a short fade.
class DistrictProgressionViewAnimation : public ViewPart
{
public:
	Ref<CanvasGroup> FadeCanvasGroup;        // covers the screen
	Ref<CanvasGroup> MainWrapperCanvasGroup; // the whole content
	Ref<SceneObject> BackgroundTransform;
	Ref<CanvasGroup> BodyWrapperCanvasGroup; // what stands below the tabs

	// The action changes the content while it is covered. However these animations end, they leave the screen uncovered.
	Sequence PlayOpenAnimation(const std::function<void()>& action);
	Sequence PlayFadeInOutAnimation(const std::function<void()>& action);
	Sequence PlayBackgroundAnimation();
	void ResetFade();

	void WhenCreated() override;

	DESCRIBED(DistrictProgressionViewAnimation)

private:
	void Enter(Sequence& sequence, float start);

	Vector2 _bodyPosition;
};

} // namespace rooftop
