/*
 * Declares the button of a quick time event. `OnBind` connects its touches to the view model, the
 * setters show what the view model holds, and `_hold` is the one piece of state that lasts between
 * touches.
 */
#pragma once

#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"
#include "ui/battle/input/QuickTimeEventsPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class AnimationPlayer;
class Image;
struct AnimationClip;

// A button that is to be tapped or held until its picture is full.
class QTEButtonView : public View<QTEButtonView, QTEButtonViewModel>
{
public:
	Ref<Image> Icon;
	Ref<SceneObject> TapHint;
	Ref<SceneObject> TapActiveAnimations;
	Ref<Image> ProgressImage;
	Ref<Button> ClickButton;
	Ref<AnimationPlayer> Animator;
	std::shared_ptr<const AnimationClip> SuccessAnimation;
	std::shared_ptr<const AnimationClip> FailAnimation;

	void SetIsActiveTap(bool isActive);
	void SetPosition(Vector2 position);
	void SetProgressImage(float progress);
	void SetVisibility(float visibility);
	void PlayFinalAnimation(bool isSuccess);

	DESCRIBED(QTEButtonView)

protected:
	void OnBind() override;
	// The waiting flow uses `ViewModel()` when it wakes, so it mustn't outlive the binding.
	void OnUnbind() override { _hold.Stop(); }

private:
	Flow<> WaitForHoldState();
	void PointerUp();

	// The wait for `Hold`, at most one at a time.
	Task<> _hold;
};

} // namespace rooftop
