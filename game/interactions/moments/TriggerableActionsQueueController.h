/*
 * Stores factories of actions by trigger type, so that registering an action doesn't make it yet.
 * Registering appends to the list of its type and keeps the order, and clearing empties that list
 * alone. A trigger can be awaited through the flow that `TriggerAsync` returns, or just set off
 * with `Trigger`.
 */
#pragma once

#include "engine/flow/Flows.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/interactions/moments/DelayedTriggerableActionsRunner.h"

#include <deque>
#include <map>
#include <vector>

namespace rooftop {

class TriggerableActionsQueueController final : public ITriggerableActionsQueueController
{
public:
	explicit TriggerableActionsQueueController(Container& services) : _services(services) {}

	// Actions that already stand in `_waiting` aren't touched.
	void ClearActions(TriggerableActionTriggerType type) override { _actions[type].clear(); }
	Flow<> TriggerAsync(TriggerableActionTriggerType type) override;
	void Trigger(TriggerableActionTriggerType type) override;

protected:
	void RegisterAction(TriggerableActionTriggerType type, MakeAction make) override { _actions[type].push_back(make); }

private:
	using Actions = std::vector<std::shared_ptr<ITriggerableAction>>;

	Actions MakeActions(TriggerableActionTriggerType type, std::string_view breadcrumb);
	Flow<> RunWaiting();

	Container& _services;
	std::map<TriggerableActionTriggerType, std::vector<MakeAction>> _actions;
	std::deque<std::shared_ptr<ITriggerableAction>> _waiting;
	DelayedTriggerableActionsRunner _delayed;
	Task<> _run;
	// Declared last and so destroyed first, while the members above still exist.
	Flows _flows;
};

} // namespace rooftop
