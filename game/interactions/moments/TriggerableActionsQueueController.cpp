/*
 * Makes the actions registered for a moment and runs them one after another, in one of two ways.
 * `TriggerAsync` sorts them by priority and lets the caller wait; `Trigger` puts them into a
 * shared queue and returns, with a single background flow emptying it. The two don't wait for each
 * other. Actions are made anew at each trigger, so they keep nothing from an earlier one.
 */
#include "game/interactions/moments/TriggerableActionsQueueController.h"

#include "engine/phone/ICrashReporter.h"
#include "studio/DevLogs.h"

#include <algorithm>

namespace rooftop {

// An error ends the moment: those who wait for it go on.
Flow<> TriggerableActionsQueueController::TriggerAsync(TriggerableActionTriggerType type)
{
	try
	{
		Actions actions = MakeActions(type, "Trigger async action chain with type {0}");
		// Stable, so equals keep their order of registration: priorities 0, 10, 0 become 10 and
		// then the two zeros as they stood.
		std::ranges::stable_sort(actions, std::greater(), &ITriggerableAction::Priority);
		std::vector<std::shared_ptr<IDelayedTriggerableAction>> delayed;
		for (const std::shared_ptr<ITriggerableAction>& action : actions)
		{
			const auto later = std::dynamic_pointer_cast<IDelayedTriggerableAction>(action);
			// A delayed action without a real delay runs in line with the others and is waited
			// for.
			if (later && later->Delay() > 0)
				delayed.push_back(later);
			else
				co_await action->Trigger();
		}
		// Started only when all the others are done, so the delays count from here. They aren't
		// waited for, and an error above keeps them from starting at all.
		for (const std::shared_ptr<IDelayedTriggerableAction>& action : delayed)
			_flows.Start(_delayed.Run(action));
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
	}
}

void TriggerableActionsQueueController::Trigger(TriggerableActionTriggerType type)
{
	// Neither priority nor delay is looked at on this way: actions queue up as registered, behind
	// those already waiting.
	for (std::shared_ptr<ITriggerableAction>& action : MakeActions(type, "Trigger action chain with type {0}"))
		_waiting.push_back(std::move(action));
	// A flow that is still running will find the new actions by itself; a second one would let two
	// actions run at once.
	if (!_waiting.empty() && !_run.IsPending())
		_run = _flows.Start(RunWaiting());
}

Flow<> TriggerableActionsQueueController::RunWaiting()
{
	while (!_waiting.empty())
	{
		// Taken out of the queue before the wait, because `Trigger` may add to it while the action
		// runs.
		const std::shared_ptr<ITriggerableAction> action = std::move(_waiting.front());
		_waiting.pop_front();
		// Inside the loop, so an error costs only its own action, whereas in `TriggerAsync` it
		// ends the whole moment.
		try
		{
			co_await action->Trigger();
		}
		catch (const std::exception& error)
		{
			DevLogs::LogException(error);
		}
	}
}

TriggerableActionsQueueController::Actions TriggerableActionsQueueController::MakeActions(
	TriggerableActionTriggerType type, std::string_view breadcrumb)
{
	Actions actions;
	const std::vector<MakeAction>& registered = _actions[type];
	// A moment without actions leaves no trace in the crash reports.
	if (!registered.empty())
		ICrashReporter::Current().LeaveBreadcrumb(Format(breadcrumb, type));
	for (MakeAction make : registered)
		actions.push_back(make(_services));
	return actions;
}

} // namespace rooftop
