#pragma once

#include "engine/canvas/Button.h"
#include "ui/core/Shown.h"
#include "ui/core/ViewPart.h"

#include <memory>
#include <vector>

namespace rooftop {

class CanvasGroup;
class IComponentViewFactory;
struct TypeKey;
struct ViewModelBase;

// What all views share; see `View`.
class ViewBase : public ViewPart
{
public:
	Ref<rooftop::CanvasGroup> CanvasGroup; // of the whole view; may be missing

	// The view model is of exactly this type.
	virtual const TypeKey& ModelType() const = 0;
	void BindUntyped(std::shared_ptr<ViewModelBase> viewModel);

	// The view still refers to its view model afterwards.
	void Unbind();

	// Lets it be seen and touched or not, from now on, without ending anything that it does.
	void MakeVisible();
	void MakeInvisible();

	void Construct(IComponentViewFactory& componentFactory);
	void WhenDestroyed() override;

	DESCRIBED(ViewBase)

protected:
	// Called after the view model's list is bound, so that the view holds all values. Connects what isn't listed,
	// such as buttons and child views.
	virtual void OnBind() {}

	// Ends what `OnBind` began, except for what ends by itself. A bound view that is unbound and destroyed
	// later comes here twice.
	virtual void OnUnbind() {}

	virtual void OnMakeVisible() {}
	virtual void OnMakeInvisible() {}

	// Ends the subscription when the view is unbound.
	void WhileBound(Subscription subscription) { _bindings.push_back(std::move(subscription)); }

	// Calls the handler when the button is clicked. Unbinding removes all listeners of the button.
	template<class Handler>
	void OnClick(Button& button, Handler handler)
	{
		button.AddListener(std::move(handler));
		_buttons.push_back(button);
	}
	void OnClick(Button& button, ActionCommand& command)
	{
		OnClick(button, [&command] { command.Execute(); });
	}

	// Binds a view inside this one to a part of the view model.
	template<class ChildView>
	void BindChild(ChildView& child, typename ChildView::Model& part)
	{
		child.Bind(std::shared_ptr<typename ChildView::Model>(_viewModel, &part));
		_children.push_back(child);
	}

	// Gives child views of lists and takes them back. Null in a view that was made without the container.
	IComponentViewFactory* ComponentFactory = nullptr;

	std::shared_ptr<ViewModelBase> _viewModel;

private:
	friend class AnyViewList;

	virtual void BindShown(Bindings& bindings) = 0;
	void SetVisible(bool isVisible);

	Bindings _bindings;
	std::vector<Ref<Button>> _buttons;
	std::vector<Ref<ViewBase>> _children;
};

} // namespace rooftop
