/*
 * Keeps the windows the player came through as a stack and moves along it. Going forward or back
 * hides the current window, runs the rule for the pair, and only then shows the target and raises
 * OnShowScreen. Popups that a rule shows or hides never enter the stack.
 */
#include "ui/navigation/UINavigator.h"

#include "ui/navigation/IWindowProvider.h"
#include "ui/navigation/NavigatorConfig.h"

#include <algorithm>

namespace rooftop {

std::shared_ptr<WindowViewModelBase> UINavigator::Show(const WindowKind& kind, bool asSingle,
	const CompleteAction& onCompleteAction)
{
	std::shared_ptr<WindowViewModelBase> model = _windowProvider.GetWindow(kind, asSingle);
	Show(model, onCompleteAction);
	return model;
}

void UINavigator::Show(std::shared_ptr<WindowViewModelBase> model, const CompleteAction& onCompleteAction)
{
	if (!_viewsHistory.empty())
	{
		std::shared_ptr<WindowViewModelBase> current = _viewsHistory.back();
		// A window that is shown again while it is current isn't hidden first.
		if (current != model)
			current->Hide.Execute();
		RunTransition(*current, *model);
	}
	// Cleared before the push, so the anchor becomes the only entry.
	if (IsAnchor(*model))
		_viewsHistory.clear();
	_viewsHistory.push_back(model);
	model->TryShow.Execute(onCompleteAction);
	OnShowScreen.Raise(*model);
}

void UINavigator::Back(const CompleteAction& onCompleteAction)
{
	// Going back takes two entries, the current window and the one below it.
	if (_viewsHistory.size() < 2)
		return;
	std::shared_ptr<WindowViewModelBase> current = std::move(_viewsHistory.back());
	_viewsHistory.pop_back();
	current->Hide.Execute();
	OnHideScreen.Raise(*current);
	std::shared_ptr<WindowViewModelBase> next = _viewsHistory.back();
	RunTransition(*current, *next);
	next->TryShow.Execute(onCompleteAction);
	OnShowScreen.Raise(*next);
}

void UINavigator::RunTransition(const WindowViewModelBase& from, const WindowViewModelBase& to)
{
	auto rule = std::ranges::find_if(_config.TransitionActions, [&](const WindowTransition& transition) {
		// Both ends must match exactly, so a class derived from a listed window needs rules of its
		// own.
		return transition.From->IsExactly(from) && transition.To->IsExactly(to);
	});
	if (rule == _config.TransitionActions.end())
		return;
	for (const TransitionAction& action : rule->Actions)
		action.Execute(_windowProvider);
}

bool UINavigator::IsAnchor(const WindowViewModelBase& model) const
{
	return std::ranges::any_of(_config.AnchorViews,
		[&](const WindowKind* anchor) { return anchor->IsExactly(model); });
}

} // namespace rooftop
