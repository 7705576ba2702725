/*
 * Finds the units and cars that take the place of proxies. Prepare must run first, as it fetches
 * the source that Unit and Car read. They search anew on each call, so the answer follows the
 * state of the game.
 */
#include "game/flow/cutscenes/CutsceneProviders.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

DESCRIBE_INTERFACE(ICutsceneUnitProvider)
DESCRIBE_DERIVED(CutscenePlayerUnitProvider, ICutsceneUnitProvider)
DESCRIBE_DERIVED(CutsceneEnemyUnitProvider, ICutsceneUnitProvider, Preset, Number)
RULE(CutsceneEnemyUnitProvider, Preset, Needed())
DESCRIBE(CutsceneCarProvider, Index)

void CutscenePlayerUnitProvider::Prepare(Container& services) { _players = &services.Resolve<IPlayerProvider>(); }
IUnit* CutscenePlayerUnitProvider::Unit() const { return _players->Player(); }

void CutsceneEnemyUnitProvider::Prepare(Container& services) { _enemies = &services.Resolve<IActiveEnemyProvider>(); }

IUnit* CutsceneEnemyUnitProvider::Unit() const
{
	// Counts only living references of the right kind, as the checks before it cut the condition
	// short. With Number 1 and enemies A, B, A, the first A raises it to 1, B is passed over, and
	// the second A is returned.
	int before = 0;
	for (const Ref<IUnit>& enemy : _enemies->AllEnemies())
		if (enemy && enemy->Stats().Preset().Id == Preset->Id && before++ == Number)
			return enemy.Get();
	return nullptr;
}

void CutsceneCarProvider::Prepare(Container& services) { _cars = &services.Resolve<IMissionCarsRepository>(); }

ICar* CutsceneCarProvider::Car() const
{
	// Index 0 has a source of its own, so the list is read from 1 on. With three cars in it, 1 and
	// 2 give a car, while 3 or -1 gives null.
	if (Index == 0)
		return _cars->HidingFromChaseCar().Get();
	const auto& cars = _cars->MissionCars();
	return Index > 0 && Index < cars.Count() ? cars[Index].Get() : nullptr;
}

} // namespace rooftop
