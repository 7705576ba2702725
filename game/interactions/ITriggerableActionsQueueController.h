#pragma once

#include "game/interactions/ITriggerableAction.h"
#include "game/interactions/TriggerableActionTriggerType.h"

#include <memory>

namespace rooftop {

class Container;

// Runs the actions that wait for a moment.
class ITriggerableActionsQueueController
{
public:
	virtual ~ITriggerableActionsQueueController() = default;

	// From now on, such an action is made and run at this moment. Its constructor, or the flow that it is, can ask for services.
	template<class Action>
	void RegisterAction(TriggerableActionTriggerType type)
	{
		RegisterAction(type, &Make<Action>);
	}
	template<auto Act>
	void RegisterAction(TriggerableActionTriggerType type)
	{
		RegisterAction<FlowAction<Act>>(type);
	}
	virtual void ClearActions(TriggerableActionTriggerType type) = 0;

	// The moment has come. The flow ends with the last of its actions.
	virtual Flow<> TriggerAsync(TriggerableActionTriggerType type) = 0;

	// The moment has come, but its actions wait until those of earlier moments are done.
	virtual void Trigger(TriggerableActionTriggerType type) = 0;

protected:
	using MakeAction = std::shared_ptr<ITriggerableAction> (*)(Container& services);

	virtual void RegisterAction(TriggerableActionTriggerType type, MakeAction make) = 0;

private:
	template<class Action, class Services = Container>
	static std::shared_ptr<ITriggerableAction> Make(Services& services)
	{
		return services.template Create<Action>();
	}
};

} // namespace rooftop
