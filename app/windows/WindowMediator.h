#pragma once

#include "app/windows/WindowName.h"
#include "engine/flow/Flows.h"
#include "ui/core/WindowViewModelBase.h"
#include "ui/navigation/IWindowModelsFactory.h"

namespace rooftop {

class IViewNavigationTrackingService;

// What all mediators of windows share. It answers whoever wants the window, reports it as the one on top, and ends
// what works only while it shows.
class AnyWindowMediator
{
public:
	// Windows that don't count as the one on top have no name and no tracking.
	AnyWindowMediator(std::shared_ptr<WindowViewModelBase> window, std::string name,
		IViewNavigationTrackingService* tracking);
	AnyWindowMediator(const AnyWindowMediator&) = delete;
	virtual ~AnyWindowMediator() = default;

protected:
	bool IsShown() const { return _isShown; }

	// For a window that counts as another one in some games. To be called while it is hidden.
	void SetName(std::string name) { _name = std::move(name); }

	// If not, whoever wants the window is answered by `Hide`, and nobody else hears of it.
	virtual bool CanShow() { return true; }

	// Fills the view model, before the view shows. Who finds out only here that it can't show executes `Hide`.
	virtual void OnShow() {}

	// Called once for each time that the view shows, for what only works on a view that is seen.
	virtual void AfterShow() {}

	// Called when the window hides, whoever hides it. The view may have heard of that already, or not.
	virtual void OnHide() {}

	// Called every time that somebody wants the window, shown or not.
	virtual void Answer(const CompleteAction& done) { _window->Show.Execute(done); }

	// These end when the window hides. Buttons that are held need more: they let go only after that, so whoever
	// hears them subscribes for good.
	void WhileShown(Subscription subscription) { _whileShown.push_back(std::move(subscription)); }
	void WhileShown(Flow<> flow) { _flows.Start(std::move(flow)); }

private:
	// What holds as long as the window shows, whatever `OnShow` and `OnHide` do.
	virtual void Hold() {}
	virtual void LetGo() {}

	void TryShow(const CompleteAction& done);
	void TryBegin();
	void End();

	template<class Action>
	void LogErrors(Action action);

	std::shared_ptr<WindowViewModelBase> _window;
	std::string _name;
	IViewNavigationTrackingService* _tracking;
	bool _isShown = false;
	bool _isJustShown = false; // nobody has been told by `AfterShow`
	std::vector<Subscription> _whileShown;
	Flows _flows;
	Subscription _tryShow;
	Subscription _hide;
};

// Stands between the game and one window; `NewFeatureUpdatePopupViewMediator` is a small one. It gets a line in
// ViewMediatorInstaller.cpp, `NonLazy`.
template<class Model>
class WindowMediator : public AnyWindowMediator
{
protected:
	// The name is the mediator's own, by which others ask for the window on top.
	WindowMediator(std::string name, IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
		: WindowMediator(windows.Build<Model>(true), std::move(name), &tracking) {}

	// For a window that doesn't count as the one on top.
	explicit WindowMediator(IWindowModelsFactory& windows) : WindowMediator(windows.Build<Model>(true)) {}

	// For a part of a screen that is a window of its own, such as a tab: the screen's mediator executes its `TryShow` and
	// `Hide`.
	template<class Screen>
	WindowMediator(IWindowModelsFactory& windows, Model Screen::*part)
		: WindowMediator(PartOf(windows.Build<Screen>(true), part)) {}

	Model& Window;

private:
	template<class Screen>
	static std::shared_ptr<Model> PartOf(const std::shared_ptr<Screen>& screen, Model Screen::*part)
	{
		return {screen, &(screen.get()->*part)};
	}

	explicit WindowMediator(std::shared_ptr<Model> window, std::string name = {},
		IViewNavigationTrackingService* tracking = nullptr)
		: AnyWindowMediator(window, std::move(name), tracking), Window(*window) {}
};

} // namespace rooftop
