/*
 * Watches for enemies who die by losing health, and kills the rest of their group once only static
 * units are left in it.
 */
#include "game/enemies/registry/StaticUnitDiesOnAloneService.h"

#include "base/events/SignalBus.h"
#include "game/combat/IDeathHandler.h"
#include "game/enemies/IEnemyController.h"
#include "game/enemies/IEnemyGroupService.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"

#include <algorithm>

namespace rooftop {

void StaticUnitDiesOnAloneService::Initialize()
{
	_healthLost = _signals.Subscribe<SubtractUnitHealthSignal>([this](const SubtractUnitHealthSignal& signal) {
		const IUnit* unit = signal.Unit.Get();
		// The signal can also report a loss that wasn't fatal, so only units who are dead by now
		// go further.
		if (unit && IsDead(*unit) && unit->Team() == UnitType::Enemy && unit->EnemyController())
			LetAbandonedDie(*unit);
	});
}

void StaticUnitDiesOnAloneService::LetAbandonedDie(const IUnit& fallen) const
{
	std::vector<Ref<IUnit>> left = _groups.Get(fallen.EnemyController()->EnemyGroup());
	std::erase_if(left, [](const Ref<IUnit>& unit) { return IsDead(*unit); });
	// With two walkers and a turret, the first walker's death leaves a walker and nothing happens;
	// the second leaves only the turret, which dies. An empty list passes too, but then the loop
	// has nothing to do.
	const bool areAlone = std::ranges::all_of(
		left, [](const Ref<IUnit>& unit) { return unit->State().Attributes().Has(UnitAttribute::StaticUnit); });
	if (!areAlone)
		return;
	// The list is a copy, so deaths that change the registry don't disturb the loop.
	for (const Ref<IUnit>& unit : left)
	{
		unit->Health().Subtract(unit->Health().MaxHp());
		unit->State().Attributes().TryApply(UnitAttribute::Dying);
		unit->DeathHandler().RequestDeath(true);
	}
}

} // namespace rooftop
