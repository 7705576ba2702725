#pragma once

#include "base/AssertUtils.h"
#include "base/time/Duration.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "studio/routines/CancellationTokenTaskSource.h"

namespace rooftop {

class TaskExtensions
{
public:
	// Ends with the task or as soon as the token is cancelled; the task itself goes on.
	template<class T>
	static Flow<T> WaitAsync(Task<T> task, CancellationToken cancellationToken)
	{
		AssertUtils::NotNull(task, "this");
		return AwaitUnlessCancelled(std::move(task), std::move(cancellationToken));
	}

	// Ends with the task, or with a TimeoutException after this much real time. The task itself goes on.
	template<class T>
	static Flow<T> TimeoutAfter(Task<T> task, Duration timeout)
	{
		Flows timer;
		Task<> timesOut = timer.Start(WaitFor(timeout));
		int first = co_await FirstOf(task, timesOut);
		if (first == 1)
		{
			task.Ignore();
			throw TimeoutException("The operation has timed out.");
		}
		co_return co_await task;
	}

private:
	template<class T>
	static Flow<T> AwaitUnlessCancelled(Task<T> task, CancellationToken cancellationToken)
	{
		cancellationToken.ThrowIfCancelled();
		CancellationTokenTaskSource<T> cancelled(cancellationToken);
		int first = co_await FirstOf(task, cancelled.Task());
		if (first == 1)
			throw CancelledException();
		co_return co_await task;
	}

	static Flow<> WaitFor(Duration duration);
};

} // namespace rooftop
