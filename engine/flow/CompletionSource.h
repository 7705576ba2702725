#pragma once

#include "engine/flow/Task.h"

namespace rooftop {

// A task that code ends, not a flow: whoever waits for a window awaits `Task()`, and the window's hide
// command calls `Succeed`. It ends once; later attempts do nothing and answer false. Copies are the same
// source.
template<class T = void>
class CompletionSource
{
public:
	explicit CompletionSource(std::source_location place = std::source_location::current())
	{
		_state->Place = place;
	}

	rooftop::Task<T> Task() const { return rooftop::Task<T>(_state); }

	// Those who await the task go on inside the call.
	template<class... Values>
	bool Succeed(Values&&... result) const
	{
		if (!IsPending())
			return false;
		_state->Result.emplace(std::forward<Values>(result)...);
		_state->Finish();
		return true;
	}

	bool Fail(std::exception_ptr error) const
	{
		if (!IsPending())
			return false;
		_state->Error = std::move(error);
		_state->Finish();
		return true;
	}

	bool Cancel() const { return Fail(std::make_exception_ptr(CancelledException())); }

private:
	bool IsPending() const { return _state->Status == TaskStatus::Pending; }

	std::shared_ptr<TaskStateOf<T>> _state = std::make_shared<TaskStateOf<T>>();
};

} // namespace rooftop
