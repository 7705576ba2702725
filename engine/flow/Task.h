#pragma once

#include "base/Errors.h"
#include "engine/flow/TaskState.h"

#include <utility>

namespace rooftop {

// A piece of work that goes on, or did: a flow that was started, or what a completion source promises. Copies
// are the same task; it goes on without them. A flow awaits it, `co_await task`, and goes on in the very step
// in which it ends, or at once if it has ended. Its error or its cancellation reaches whoever awaits it.
template<class T = void>
class Task;

template<>
class Task<void>
{
public:
	// An empty task has succeeded.
	Task() = default;
	explicit Task(std::shared_ptr<TaskState> state) : _state(std::move(state)) {}

	friend bool operator==(const Task& task, std::nullptr_t) { return !task._state; }

	TaskStatus Status() const { return _state ? _state->Status : TaskStatus::Succeeded; }
	bool IsPending() const { return Status() == TaskStatus::Pending; }

	// Stops the flow for ever. A flow that stops itself still reaches its next wait. Does nothing once the task has
	// ended.
	void Stop() const
	{
		if (_state)
			_state->Stop();
	}

	// Its failure concerns nobody any more and isn't logged.
	void Ignore() const
	{
		if (_state)
			_state->IsAwaited = true;
	}

	auto operator co_await() const { return Awaited(_state); }

protected:
	class Awaited
	{
	public:
		explicit Awaited(std::shared_ptr<TaskState> state) : _state(std::move(state)) {}

		bool await_ready() const noexcept { return !_state || _state->Status != TaskStatus::Pending; }

		template<class Promise>
		void await_suspend(std::coroutine_handle<Promise> flow) const
		{
			_state->Waiting.Add(*flow.promise().Run);
		}

		void await_resume() const
		{
			if (_state)
				_state->Check();
		}

	protected:
		std::shared_ptr<TaskState> _state;
	};

	std::shared_ptr<TaskState> _state;
};

template<class T>
class Task : public Task<>
{
public:
	// An empty task has no result to await.
	Task() = default;
	explicit Task(std::shared_ptr<TaskStateOf<T>> state) : Task<>(std::move(state)) {}

	auto operator co_await() const { return AwaitedResult(_state); }

private:
	class AwaitedResult : public Awaited
	{
	public:
		using Awaited::Awaited;

		T await_resume() const
		{
			if (!this->_state)
				throw InvalidOperationException("The task is empty and has no result.");
			this->_state->Check();
			return *static_cast<TaskStateOf<T>&>(*this->_state).Result;
		}
	};
};

} // namespace rooftop
