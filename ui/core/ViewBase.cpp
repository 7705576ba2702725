/*
 * Runs the life of a view: binding to a view model, unbinding with its buttons and children, and
 * visibility. Destruction unbinds too.
 */
#include "ui/core/ViewBase.h"

#include "base/container/Container.h"
#include "engine/canvas/CanvasGroup.h"
#include "ui/core/ViewModelBase.h"
#include "ui/views/IComponentViewFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(ViewPart, Component)
DESCRIBE_DERIVED(ViewBase, ViewPart, (CanvasGroup, Optional))

void ViewBase::Construct(IComponentViewFactory& componentFactory) { ComponentFactory = &componentFactory; }

void ViewBase::BindUntyped(std::shared_ptr<ViewModelBase> viewModel)
{
	_bindings.clear();
	// Must precede `BindShown`, which reads the view model from this field.
	_viewModel = std::move(viewModel);
	BindShown(_bindings);
	OnBind();
}

void ViewBase::Unbind()
{
	if (!_viewModel)
		return;
	_bindings.clear();
	// The list is emptied first, so a second unbinding finds no buttons; those destroyed meanwhile
	// are skipped.
	for (const Ref<Button>& button : std::exchange(_buttons, {}))
		if (button)
			button->RemoveAllListeners();
	for (const Ref<ViewBase>& child : std::exchange(_children, {}))
		if (child)
			child->Unbind();
	OnUnbind();
}

void ViewBase::WhenDestroyed() { Unbind(); }

void ViewBase::MakeVisible()
{
	// Comes before the hook, so that a derived view can override the opacity set here.
	SetVisible(true);
	OnMakeVisible();
}

void ViewBase::MakeInvisible()
{
	SetVisible(false);
	OnMakeInvisible();
}

void ViewBase::SetVisible(bool isVisible)
{
	// Without a group nothing changes here, but the hooks still run.
	if (!CanvasGroup)
		return;
	CanvasGroup->Opacity = isVisible ? 1 : 0;
	CanvasGroup->IsInteractable = isVisible;
	CanvasGroup->BlocksHits = isVisible;
}

} // namespace rooftop
