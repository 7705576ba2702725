/*
 * Answers whether a condition holds. And and Or are taken apart here by recursion, to any depth,
 * and other configurations go to the condition that takes their type. Initialize must run first,
 * or those lookups throw.
 */
#include "game/interactions/rules/ConditionService.h"

#include "base/container/Container.h"
#include "game/interactions/rules/Rule.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/conditions/ConditionConfigs.h"

#include <algorithm>

namespace rooftop {

void ConditionService::Initialize()
{
	for (const ICondition& condition : _services.ResolveAll<ICondition>())
		_conditions.emplace(condition.ConfigType(), &condition);
}

bool ConditionService::Check(const IConditionConfig& config)
{
	const auto holds = [this](const Owned<IConditionConfig>& part) { return Check(Need(part, "ConditionConfigs")); };
	// An empty And is true and an empty Or is false. Both stop at the first part that settles the
	// answer, so later parts may not be checked.
	if (const auto* all = dynamic_cast<const AndConditionConfig*>(&config))
		return std::ranges::all_of(all->ConditionConfigs, holds);
	if (const auto* any = dynamic_cast<const OrConditionConfig*>(&config))
		return std::ranges::any_of(any->ConditionConfigs, holds);
	const auto condition = _conditions.find(typeid(config));
	if (condition == _conditions.end())
		throw ConfigurationException(
			Format("Can't find {0} in conditions map! {1}", KindName(config), _conditions.size()));
	return condition->second->Apply(config);
}

} // namespace rooftop
