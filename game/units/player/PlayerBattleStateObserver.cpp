/*
 * Polls the active enemies in an endless flow and keeps the unit's `InBattle` attribute in step
 * with them. A single enemy with agro is enough to set it, and it goes when a check finds none.
 */
#include "game/units/player/PlayerBattleStateObserver.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(PlayerBattleStateObserver, UnitComponent, UpdateTickRate)

Flow<> PlayerBattleStateObserver::ObserveBattleState()
{
	// Read once for each flow, so a later change of the field doesn't alter one that is already
	// running.
	const float interval = UpdateTickRate;
	while (true)
	{
		TryUpdateBattleState();
		co_await Seconds(interval);
	}
}

void PlayerBattleStateObserver::TryUpdateBattleState()
{
	const bool isInBattle = std::ranges::any_of(_enemies->ActiveEnemy(),
		[](const Ref<IEnemyController>& enemy) { return enemy && enemy->Unit().State().HasAgro(); });
	const IUnitState& state = Unit().State();
	// Compares with the present state first, so the attribute is touched only when the answer
	// changes.
	if (isInBattle && !state.InBattle().Value())
		state.Attributes().TryApply(UnitAttribute::InBattle);
	else if (!isInBattle && state.InBattle().Value())
		state.Attributes().TryRemove(UnitAttribute::InBattle);
}

} // namespace rooftop
