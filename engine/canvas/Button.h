#pragma once

#include "engine/animation/AuthoredCall.h"
#include "engine/canvas/PointerEvents.h"

namespace rooftop {

// Does something when it is clicked.
class Button : public PointerEvents
{
public:
	bool IsInteractable = true;
	List<AuthoredCall> Calls; // authored: run at each click, before the listeners hear of it

	// A click that it answers, before its listeners are told: they may close its window.
	Event<> BeforeClick;

	// The listeners are told in order. A view removes them all when it lets its view model go.
	template<class Handler>
	void AddListener(Handler handler) { _listeners.push_back(_clicked.Subscribe(std::move(handler))); }
	void RemoveAllListeners() { _listeners.clear(); }

	// Clicks the button as a player does; nothing happens while it isn't interactable.
	void Click();
	bool Answers() const;

	void WhenCreated() override;

	DESCRIBED(Button)

private:
	Event<> _clicked;
	std::vector<Subscription> _listeners;
	Subscription _click;
};

} // namespace rooftop
