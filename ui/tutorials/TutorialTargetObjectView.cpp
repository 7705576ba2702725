/*
 * Registers its object as a tutorial target and can animate it or raise its layer. Construct has
 * to come first, since FollowChange uses the registry that it stores.
 */
#include "ui/tutorials/TutorialTargetObjectView.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/canvas/Canvas.h"
#include "engine/flow/Flows.h"
#include "ui/effects/AnimationExtensions.h"
#include "ui/tutorials/ITutorialObjects.h"

namespace rooftop {

DESCRIBE_DERIVED(TutorialTargetObjectView, Component, TutorialTargetObjectTag, (GameObject, Optional),
	(Animation, Optional), (Canvas, Optional))

void TutorialTargetObjectView::Construct(ITutorialObjects& objects)
{
	_objects = &objects;
	objects.RegisterTutorialObject(Format("{0}", TutorialTargetObjectTag), Object());
}

void TutorialTargetObjectView::FollowChange()
{
	StopAnimation();
	_objects->OnChange.Raise();
}

void TutorialTargetObjectView::PlayAnimation()
{
	// A running animation is ended first, so that two flows never drive it at once.
	StopAnimation();
	if (Animation && IsRunning())
		Flows().Start(AnimationExtensions::PlayUnscaled(*Animation, "TutorialObject"));
}

void TutorialTargetObjectView::StopAnimation()
{
	if (!Animation)
		return;
	// The flow is stopped before the animation is set back, so that it can't move it on
	// afterwards.
	Flows().Stop();
	AnimationExtensions::StopAtStart(*Animation);
	Animation->Object().SetLocalRotation(Quaternion::Identity);
}

void TutorialTargetObjectView::LayerChange(bool isUp)
{
	constexpr int DefaultLayer = 0, UpLayer = 5;
	if (!Canvas)
		return;
	// Raised, the canvas overrides the sorting with an order of 5; lowered, it drops the override
	// and goes back to 0.
	Canvas->OverridesSorting = isUp;
	Canvas->SortingOrder = isUp ? UpLayer : DefaultLayer;
}

} // namespace rooftop
