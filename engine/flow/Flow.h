#pragma once

#include "base/Errors.h"
#include "engine/flow/FlowRun.h"

#include <utility>

namespace rooftop {

// What every flow knows of itself while it runs.
struct FlowPromise
{
	FlowRun* Run = nullptr;         // what it belongs to
	std::coroutine_handle<> Parent; // awaits it; none awaits the outermost
	std::exception_ptr* Error = nullptr;
	std::source_location Place;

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

	void unhandled_exception() noexcept { *Error = std::current_exception(); }
};

template<class T>
struct FlowPromiseOf : FlowPromise
{
	ResultOf<T>* Result = nullptr;

	template<class U>
	void return_value(U&& result) { Result->emplace(std::forward<U>(result)); }
};

template<>
struct FlowPromiseOf<void> : FlowPromise
{
	ResultOf<void>* Result = nullptr;

	void return_void() const noexcept {}
};

// Something that goes on over several frames, written as one function:
//
//     Flow<> Skill::Run() { co_await Turn(); co_await Seconds(0.2f); Strike(); Complete(); }
//
// Calling it runs nothing yet. An owner starts it, see Flows, or another flow awaits it and goes on in the very step in
// which it ends. What it needs it takes by value, or by reference to what outlives it. ARCHITECTURE.md lists what the
// compiler breaks in such functions.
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

	// For who runs it. It ends with this object until it is released.
	std::coroutine_handle<promise_type> Prepare(FlowRun& run, std::exception_ptr& error, ResultOf<T>& result) const
	{
		if (!_frame)
			throw InvalidOperationException("The flow has been run already.");
		_frame.promise().Run = &run;
		_frame.promise().Error = &error;
		_frame.promise().Result = &result;
		return _frame;
	}
	std::source_location Place() const { return _frame ? _frame.promise().Place : std::source_location(); }
	void Release() { _frame = nullptr; }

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
		FlowRun& run = *parent.promise().Run;
		auto frame = _flow.Prepare(run, _error, _result);
		frame.promise().Parent = parent;
		run.GoOnWith(frame);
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
