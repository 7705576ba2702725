#pragma once

#include "engine/flow/WaitList.h"

#include <exception>
#include <memory>
#include <optional>
#include <source_location>
#include <string_view>
#include <type_traits>
#include <variant>

namespace rooftop {

enum class TaskStatus
{
	Pending,
	Succeeded,
	Failed,
	Cancelled,
};

// What all that hold a task share.
class TaskState : public std::enable_shared_from_this<TaskState>
{
public:
	explicit TaskState(std::source_location place) : Place(place) {}
	virtual ~TaskState() = default;

	// Ends it as cancelled, if it is pending. Whoever awaits it learns of it in the next frame's tasks, so that nobody's
	// code runs inside the call.
	virtual void Stop();

	// Ends it with its error or without one. Whoever awaits it goes on inside the call. An error that nobody awaits is
	// logged.
	void Finish();

	// For whoever awaited it to its end: passes its error or its cancellation on.
	void Check();

	void LogError() const;

	TaskStatus Status = TaskStatus::Pending;
	bool IsAwaited = false;
	std::exception_ptr Error;
	std::source_location Place; // where the flow or the source stands in the code
	WaitList Waiting;
};

// "Skill::Run" out of what the compiler calls that flow.
std::string_view FlowName(std::source_location flow);

template<class T>
using ResultOf = std::optional<std::conditional_t<std::is_void_v<T>, std::monostate, T>>;

template<class T>
class TaskStateOf : public TaskState
{
public:
	using TaskState::TaskState;

	ResultOf<T> Result;
};

} // namespace rooftop
