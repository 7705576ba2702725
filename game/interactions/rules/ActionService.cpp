/*
 * Hands a configuration to the action that takes its type. Initialize must run before Execute,
 * which throws for a type that is not in the map.
 */
#include "game/interactions/rules/ActionService.h"

#include "base/text/Format.h"
#include "game/interactions/IActionConfig.h"
#include "game/interactions/rules/Rule.h"

namespace rooftop {

void ActionService::Initialize()
{
	// If two actions take the same type, emplace keeps the first.
	for (const IAction& action : _services.ResolveAll<IAction>())
		_actions.emplace(action.ConfigType(), &action);
}

void ActionService::Execute(const IActionConfig& config)
{
	const auto action = _actions.find(typeid(config));
	if (action == _actions.end())
		throw ConfigurationException(Format("Can't find {0} in actions map!", KindName(config)));
	action->second->Apply(config);
}

} // namespace rooftop
