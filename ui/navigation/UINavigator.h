/*
 * Declares the navigator that works on a history of shared view models, which keeps each window in
 * it alive until Back or an anchor removes it.
 */
#pragma once

#include "ui/navigation/IUINavigator.h"

#include <vector>

namespace rooftop {

class IWindowProvider;
struct NavigatorConfig;

class UINavigator : public IUINavigator
{
public:
	UINavigator(const NavigatorConfig& config, IWindowProvider& windowProvider)
		: _config(config), _windowProvider(windowProvider) {}

	using IUINavigator::Show;
	void Show(std::shared_ptr<WindowViewModelBase> model, const CompleteAction& onCompleteAction) override;
	void Back(const CompleteAction& onCompleteAction) override;

protected:
	std::shared_ptr<WindowViewModelBase> Show(const WindowKind& kind, bool asSingle,
		const CompleteAction& onCompleteAction) override;

private:
	void RunTransition(const WindowViewModelBase& from, const WindowViewModelBase& to);
	bool IsAnchor(const WindowViewModelBase& model) const;

	// Only a reference, so the table must outlive the navigator. A temporary from
	// GetNavigatorConfig passed straight to the constructor would be gone too soon.
	const NavigatorConfig& _config;
	IWindowProvider& _windowProvider;
	std::vector<std::shared_ptr<WindowViewModelBase>> _viewsHistory; // the last one is the current window
};

} // namespace rooftop
