#pragma once

#include "ui/battle/marks/TutorialPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class AnimationPlayer;
class Rectangle;

// Points at a part of a window, from one of its sides.
class TutorialArrowView : public View<TutorialArrowView, TutorialArrowViewModel>
{
public:
	Ref<SceneObject> Arrow;      // is moved and turned
	Ref<SceneObject> ArrowImage; // is mirrored
	Ref<AnimationPlayer> Animation;

	void SetIsVisible(bool isVisible);
	void SnapToObject(const Ref<SceneObject>& object, TutorialArrowPosition side);

	const Rectangle* FindTarget() const; // that the player sees it point at; null for none

	void LateUpdate() override;

	DESCRIBED(TutorialArrowView)

private:
	void SetArrowPosition();

	bool _isVisible = false;
	Ref<Rectangle> _targetRectTransform;
	TutorialArrowPosition _targetArrowPosition{};
};

// Marks a part of a window itself.
class TutorialPointView : public View<TutorialPointView, TutorialPointViewModel>
{
public:
	Ref<SceneObject> Point;
	Ref<SceneObject> Background; // dims the rest

	void SetIsVisible(bool isVisible);
	void SnapToObject(const Ref<SceneObject>& object);

	void LateUpdate() override;

	DESCRIBED(TutorialPointView)

private:
	void MoveToTarget();

	bool _isVisible = false;
	Ref<Rectangle> _targetRectTransform;
};

class TutorialPopupView : public View<TutorialPopupView, TutorialPopupViewModel>
{
public:
	Ref<TutorialArrowView> ArrowView;
	Ref<TutorialPointView> PointView;

	DESCRIBED(TutorialPopupView)

protected:
	void OnBind() override;
};

} // namespace rooftop
