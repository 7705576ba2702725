#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "ui/core/View.h"
#include "ui/popups/FadePopupViewModel.h"

namespace rooftop {

struct AnimationClip;
class Animator;
class Image;

// Calls back when a transition has ended. One that is replaced by another before its end never calls back. If
// it is told to hide while it is still fading in, it calls back at once and hides when it has faded in. It fades in real
// time: a window that comes meanwhile stops the game, and couldn't be touched below it.
class FadePopupView : public View<FadePopupView, FadePopupViewModel>
{
public:
	Ref<rooftop::Animator> Animator;                    // its first parameter says whether the popup is shown
	std::shared_ptr<const AnimationClip> ShowAnimation; // as long as a transition
	Ref<Image> FadeImage;
	SpriteAssetId LoadingSprite;
	Color LoadingImageColor;
	Color FadeImageColor;
	float ShowDuration = 0;    // seconds; used without a clip
	std::string ShowParameter; // used without a parameter of the animator

	void SetIsLoadingSpriteEnabled(bool isEnabled);

	void Show(const CompleteAction& onComplete) override;
	void Hide(const CompleteAction& onComplete) override;

	DESCRIBED(FadePopupView)

protected:
	void OnBind() override { InitAnimatorParameters(); }
	void OnMakeInvisible() override { ViewModel()->OnFadeAnimationFinish.Execute(false); }

private:
	void InitAnimatorParameters();
	void SetShowState(bool isShown, const CompleteAction& onComplete);
	void EndTransition(bool isShown, const CompleteAction& onComplete);

	bool _isShowed = false; // it has faded in
	bool _isWanted = false; // it was last told to show
};

} // namespace rooftop
