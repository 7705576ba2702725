/*
 * Declares the mediator that moves an arrow and a point to the object of the current tutorial
 * step.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "app/windows/battle/TutorialTargets.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/marks/TutorialPopupViewModel.h"

namespace rooftop {

class ITutorialController;

// Points at what the current lesson is about.
class TutorialPopupViewMediator final : public WindowMediator<TutorialPopupViewModel>
{
public:
	TutorialPopupViewMediator(IWindowModelsFactory& windows, ITutorialController& lessons,
		const ITutorialObjects& objects);

protected:
	void AfterShow() override;

private:
	void PointAtTarget();
	Flow<> UpdateArrow(const TutorialStep* step);
	Flow<> LiftWhileInReach(Ref<TutorialTargetObjectView> target);

	const ITutorialController& _lessons;
	TutorialTargets _targets;
	// Remembered so that the next update can put its layer back and stop its animation.
	Ref<TutorialTargetObjectView> _previousTutorialTargetObjectView;
	CoroutineContainer _updateArrowRoutine;
	// Both subscriptions come after the members that their handlers use, so they are destroyed
	// first.
	Subscription _stepUpdate;
	Subscription _objectsChange;
};

} // namespace rooftop
