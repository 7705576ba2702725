/*
 * Keeps the list of units that an enemy knows, each of them once, and lets go of his target when
 * that list runs empty.
 */
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"

#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

float EnemyBehaviourStateData::GetAttackScore(const IUnit& target) const
{
	for (const TargetAround& known : TargetsAround)
		if (known.Unit.Get() == &target)
			return known.AttackScore;
	return 0;
}

void EnemyBehaviourStateData::AddTarget(IUnit& target)
{
	if (std::ranges::none_of(TargetsAround, [&](const TargetAround& known) { return known.Unit.Get() == &target; }))
		TargetsAround.push_back({target});
}

// Removing an unknown unit removes nothing. While others remain, `Target` stays as it is until the
// scoring chooses anew.
void EnemyBehaviourStateData::RemoveTarget(IUnit& target)
{
	std::erase_if(TargetsAround, [&](const TargetAround& known) { return known.Unit.Get() == &target; });
	if (TargetsAround.empty())
		Target = {};
}

} // namespace rooftop
