#pragma once

#include "base/events/Event.h"

#include <memory>

namespace rooftop {

struct CancellationState
{
	bool IsCancelled = false;
	Event<> OnCancelled;
};

// Tells a task that it should end. It can be asked long after its source is gone. The default one is never
// cancelled.
class CancellationToken
{
public:
	CancellationToken() = default;
	explicit CancellationToken(std::shared_ptr<CancellationState> state) : _state(std::move(state)) {}

	bool IsCancelled() const { return _state && _state->IsCancelled; }
	void ThrowIfCancelled() const;

	// Calls the handler when the token is cancelled, at once if it is.
	template<class Handler>
	Subscription Register(Handler handler) const
	{
		if (IsCancelled())
			handler();
		else if (_state)
			return _state->OnCancelled.Subscribe(std::move(handler));
		return Subscription();
	}

private:
	std::shared_ptr<CancellationState> _state;
};

// Cancels what took its token. For the next use make a new one: `_cancellation = CancellationSource();`,
// which does not cancel the old.
class CancellationSource
{
public:
	CancellationSource() = default;

	// The new source is cancelled with the linked token, too.
	explicit CancellationSource(const CancellationToken& linked);

	CancellationToken Token() const { return CancellationToken(_state); }
	bool IsCancelled() const { return _state->IsCancelled; }
	void Cancel() { Cancel(*_state); }

private:
	static void Cancel(CancellationState& state);

	std::shared_ptr<CancellationState> _state = std::make_shared<CancellationState>();
	Subscription _link;
};

} // namespace rooftop
