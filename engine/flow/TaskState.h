#pragma once

#include "engine/flow/WaitList.h"

#include <coroutine>
#include <exception>
#include <memory>
#include <optional>
#include <source_location>
#include <string>
#include <type_traits>
#include <vector>

namespace rooftop {

class Flows;

enum class TaskStatus
{
	Pending,
	Succeeded,
	Failed,
	Cancelled,
};

// What all that hold a task share, and the flow that does it, if one does.
class TaskState : public std::enable_shared_from_this<TaskState>
{
public:
	TaskState() = default;
	TaskState(const TaskState&) = delete;

	// Runs the flow up to its first wait. From now on the task lives until the flow has ended.
	void Start(std::coroutine_handle<> flow, FlowRun& run, Flows& owner);

	// Ends the task as cancelled, if it is pending. Whoever awaits it learns of it in the next frame's tasks, so
	// that nobody's code runs inside the call.
	void Stop();

	// Ends the task with its error or without one. Whoever awaits it goes on inside the call. An error that nobody
	// awaits is logged.
	void Finish();

	// Notes that an error left one of the nested flows, or the outermost one.
	void NoteEscape(const std::exception_ptr& error, std::source_location flow);

	// Called by whoever has awaited the task to its end: throws its error or its cancellation.
	void Check();

	void LogError() const;

	TaskStatus Status = TaskStatus::Pending;
	bool IsAwaited = false;
	std::exception_ptr Error;
	std::source_location Place; // where the flow or the source stands in the code
	WaitList Waiting;

private:
	friend class Flows;

	void FreeFlow();

	std::exception_ptr _escaped;
	std::vector<std::source_location> _escapedFrom; // the innermost flow first

	std::coroutine_handle<> _flow;
	FlowRun* _run = nullptr;
	std::shared_ptr<TaskState> _keepsAlive;

	Flows* _owner = nullptr;
	TaskState* _previous = nullptr; // of the same owner
	TaskState* _next = nullptr;
};

// "Skill::Run" out of what the compiler calls that flow.
std::string FlowName(std::source_location flow);

struct NoResult
{
};

template<class T>
using ResultOf = std::optional<std::conditional_t<std::is_void_v<T>, NoResult, T>>;

template<class T>
class TaskStateOf : public TaskState
{
public:
	ResultOf<T> Result;
};

} // namespace rooftop
