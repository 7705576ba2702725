#pragma once

#include "base/Errors.h"
#include "engine/flow/FlowMemory.h"
#include "engine/flow/FlowRun.h"
#include "engine/flow/TaskState.h"

#include <utility>

namespace rooftop {

// What every flow knows of itself while it runs.
struct FlowPromise
{
	std::source_location Place;
	std::exception_ptr* Error = nullptr; // where the one who runs the flow wants its error
	std::coroutine_handle<> Parent;      // the flow that awaits this one; the outermost has none
	FlowRun* Run = &OwnRun;              // the run of the outermost flow
	FlowRun OwnRun;

	static void* operator new(std::size_t size) { return FlowMemory::Take(size); }
	static void operator delete(void* memory, std::size_t size) { FlowMemory::Free(memory, size); }

	// The compiler names the flow's own function here.
	std::suspend_always initial_suspend(std::source_location place = std::source_location::current()) noexcept
	{
		Place = place;
		return {};
	}

	struct End
	{
		bool await_ready() const noexcept { return false; }
		template<class Promise>
		void await_suspend(std::coroutine_handle<Promise> flow) const noexcept
		{
			flow.promise().Run->GoOnWith(flow.promise().Parent);
		}
		void await_resume() const noexcept {}
	};
	End final_suspend() const noexcept { return {}; }

	void unhandled_exception();
};

template<class T>
struct FlowPromiseOf : FlowPromise
{
	void SetResult(ResultOf<T>& result) { Result = &result; }
	ResultOf<T>* Result = nullptr;

	template<class U>
	void return_value(U&& result) { Result->emplace(std::forward<U>(result)); }
};

template<>
struct FlowPromiseOf<void> : FlowPromise
{
	void SetResult(ResultOf<void>&) {}

	void return_void() const noexcept {}
};

// Something that goes on over several frames, written as one function:
//
//     Flow<> Skill::Run() { co_await Turn(); co_await Seconds(0.2f); Strike(); Complete(); }
//
// Calling it runs nothing yet. An owner starts it, see Flows, or another flow awaits it and goes on in the
// very step in which it ends. What it needs it takes by value, or by reference to what outlives it.
// ARCHITECTURE.md lists what the compiler breaks in such functions.
template<class T = void>
class [[nodiscard]] Flow
{
public:
	struct promise_type : FlowPromiseOf<T>
	{
		Flow get_return_object() { return Flow(std::coroutine_handle<promise_type>::from_promise(*this)); }
	};

	Flow(Flow&& other) noexcept : _frame(std::exchange(other._frame, nullptr)) {}
	Flow& operator=(Flow&& other) noexcept
	{
		std::swap(_frame, other._frame);
		return *this;
	}
	~Flow()
	{
		if (_frame)
			_frame.destroy();
	}

	auto operator co_await() && { return Nested(std::move(*this)); }

	// For whoever runs it: where its outcome goes.
	promise_type& Prepare(std::exception_ptr& error, ResultOf<T>& result) const
	{
		if (!_frame)
			throw InvalidOperationException("The flow has been run already.");
		_frame.promise().Error = &error;
		_frame.promise().SetResult(result);
		return _frame.promise();
	}
	std::coroutine_handle<> Release() { return std::exchange(_frame, nullptr); }

private:
	class Nested;

	explicit Flow(std::coroutine_handle<promise_type> frame) : _frame(frame) {}

	std::coroutine_handle<promise_type> _frame;
};

template<class T>
class Flow<T>::Nested
{
public:
	explicit Nested(Flow flow) : _flow(std::move(flow)) {}

	bool await_ready() const noexcept { return false; }

	template<class Promise>
	void await_suspend(std::coroutine_handle<Promise> parent)
	{
		promise_type& nested = _flow.Prepare(_error, _result);
		nested.Parent = parent;
		nested.Run = parent.promise().Run;
		nested.Run->GoOnWith(_flow._frame);
	}

	T await_resume()
	{
		if (_error)
			std::rethrow_exception(_error);
		if constexpr (!std::is_void_v<T>)
			return std::move(*_result);
	}

private:
	Flow _flow;
	std::exception_ptr _error;
	ResultOf<T> _result;
};

} // namespace rooftop
