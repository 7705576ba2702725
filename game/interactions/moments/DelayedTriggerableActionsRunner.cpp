/*
 * Waits out an action's delay and triggers it, keeping one cancellation source for each class name
 * so that a newer run replaces one still waiting.
 */
#include "game/interactions/moments/DelayedTriggerableActionsRunner.h"

#include "base/ClassName.h"
#include "base/text/Format.h"
#include "engine/flow/Waits.h"
#include "studio/DevLogs.h"

namespace rooftop {

Flow<> DelayedTriggerableActionsRunner::Run(std::shared_ptr<IDelayedTriggerableAction> action)
{
	// The action is dereferenced so that the name is that of its real class, not of the interface;
	// otherwise all actions would share one key.
	const std::string name = ClassName(typeid(*action));
	// The new source is in the map before the old one is cancelled. On a first run the old one is
	// just an empty entry.
	std::exchange(_waiting[name], CancellationSource()).Cancel();
	const CancellationToken token = _waiting[name].Token();
	try
	{
		// Only the delay gets the token, so a newer run doesn't cancel through it an action that
		// has already been triggered.
		co_await Delay(action->Delay(), token);
		co_await action->Trigger();
	}
	catch (const CancelledException&)
	{
		DevLogs::LogWarning(Format("Delayed Action canceled. Name: {0}", name));
	}
}

} // namespace rooftop
