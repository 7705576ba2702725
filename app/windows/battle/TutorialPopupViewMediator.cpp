#include "app/windows/battle/TutorialPopupViewMediator.h"

#include "engine/canvas/EventSystem.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/ITutorialController.h"
#include "game/interactions/TutorialConfiguration.h"
#include "ui/tutorials/ITutorialObjects.h"
#include "ui/tutorials/TutorialTargetObjectView.h"

namespace rooftop {

TutorialPopupViewMediator::TutorialPopupViewMediator(IWindowModelsFactory& windows, ITutorialController& lessons,
	const ITutorialObjects& objects)
	: WindowMediator(windows), _lessons(lessons), _targets(objects, windows),
	  _stepUpdate(lessons.StepUpdate.Subscribe([this] { PointAtTarget(); })),
	  _objectsChange(objects.OnChange.Subscribe([this] { PointAtTarget(); })) // another hero may stand in that place now
{
}

// Not earlier, since the view hears nothing before it shows.
void TutorialPopupViewMediator::AfterShow() { PointAtTarget(); }

void TutorialPopupViewMediator::PointAtTarget() { _updateArrowRoutine.Start(UpdateArrow(_lessons.CurrentStep())); }

// The screen that has just opened is laid out by the end of the frame.
Flow<> TutorialPopupViewMediator::UpdateArrow(const TutorialStep* step)
{
	if (_previousTutorialTargetObjectView)
	{
		_previousTutorialTargetObjectView->LayerChange(false);
		_previousTutorialTargetObjectView->StopAnimation();
	}
	Window.Arrow.IsVisible.Set(false);
	Window.Point.IsVisible.Set(false);
	co_await EndOfFrame();
	if (!step || step->HighlightObject == TutorialTargetObjectTag::None)
		co_return;
	const Ref<TutorialTargetObjectView> target = _targets.Find(*step);
	_previousTutorialTargetObjectView = target;
	if (!target)
		co_return;
	Window.Arrow.IsVisible.Set(true);
	target->PlayAnimation();
	Window.Arrow.SnapToObject.Execute(target->Target(), step->ArrowPosition);
	Window.Point.SnapToObject.Execute(target->Target());
	if (step->IsPointActive)
		co_await LiftWhileInReach(target);
}

// Other windows may come over the target, or it goes: then nothing is dimmed, and it lies where it belongs.
Flow<> TutorialPopupViewMediator::LiftWhileInReach(Ref<TutorialTargetObjectView> target)
{
	for (; target; co_await EndOfFrame())
	{
		target->LayerChange(false); // above all others it would always be in reach
		const auto* button = target->Target().Find<PointerEvents>();
		const bool isInReach = button && EventSystem::Current().CanTouch(*button);
		target->LayerChange(isInReach);
		Window.Point.IsVisible.Set(isInReach);
	}
	Window.Point.IsVisible.Set(false);
}

} // namespace rooftop
