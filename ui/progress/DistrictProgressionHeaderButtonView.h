#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/progress/DistrictProgressionPanelsViewModels.h"

namespace rooftop {

class Animator;
class Image;
class LocalizedLabel;
class PointerEvents;
class Tip;

// The tab of a district, which gives way under the finger.
class DistrictProgressionHeaderButtonView
	: public View<DistrictProgressionHeaderButtonView, DistrictProgressionHeaderButtonViewModel>, public ClipListener
{
public:
	Ref<rooftop::PointerEvents> PointerEvents;
	Ref<Image> Icon;
	Ref<LocalizedLabel> Title;
	Ref<SceneObject> Notification;
	Ref<Tip> Tooltip;                          // of a locked district
	Ref<Image> GlowImage;
	Ref<rooftop::CanvasGroup> GlowCanvasGroup;
	Ref<SceneObject> BlinkRectTransform;
	MoveAnimationConfig BlinkMoveAnimationConfig;
	FadeAnimationConfig UnlockFadeAnimationConfig;
	Ref<rooftop::Animator> Animator;           // plays how the district is unlocked

	void SetScale(bool isActive);
	void PlayUnlockDistrictAnimation();
	void StartBlinkAnimation();

	// Called by the animation that unlocks the district.
	void OnUnlockChinatownAnimationCompleted();
	void UnlockInput();
	CALLED_BY_CONTENT(UnlockInput, OnUnlockChinatownAnimationCompleted)

	void WhenDisabled() override;

	DESCRIBED(DistrictProgressionHeaderButtonView)

protected:
	void OnBind() override;

private:
	void Press();
	void Release();
	Tween ScaleTo(float scale);

	float _startScale = 1;
	Tween _press;
	Tween _release;
	Sequence _tutorial;
	bool _isUnlocking = false; // the district's animation plays, and others wait for its end
};

class DistrictProgressionHeaderButtonsView
	: public View<DistrictProgressionHeaderButtonsView, DistrictProgressionHeaderButtonsViewModel>
{
public:
	ViewList<DistrictProgressionHeaderButtonView> Items;
	Ref<SceneObject> EmptyElement;

	void MoveEmptyElementToEnd();

	DESCRIBED(DistrictProgressionHeaderButtonsView)
};

} // namespace rooftop
