#pragma once

#include "engine/flow/Waits.h"
#include "ui/core/WindowViewModelBase.h"

namespace rooftop {

// Knows whether the player is at a window that others open.
class Visit
{
public:
	explicit Visit(WindowViewModelBase& window)
		: _begin(window.TryShow.Subscribe([this] { _isThere = true; })),
		  _end(window.Hide.Subscribe([this] { _isThere = false; })) {}
	Visit(const Visit&) = delete;

	// Takes at least a frame, so that whoever closed the window before has shown this one by then.
	Flow<> End()
	{
		do
			co_await NextUpdate();
		while (_isThere);
	}

private:
	bool _isThere = false;
	Subscription _begin;
	Subscription _end;
};

} // namespace rooftop
