/*
 * Waits until the player has stopped hitting for a while, then asks for the indicators of the
 * group to which the last unit he hit belongs.
 */
#include "game/camera/sense/EnemiesCombatHighlighter.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/enemies/IEnemyController.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/units/IUnit.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"

namespace rooftop {

void EnemiesCombatHighlighter::Enable()
{
	_hits = _signals.Subscribe<SubtractUnitHealthSignal>([this](const SubtractUnitHealthSignal& hit) {
		if (!hit.Sender || hit.Sender->Team() != UnitType::Player)
			return;
		// With a pause of 3 seconds, hits at 0 and 2 lead to one signal at 5.
		_calm.Stop();
		_calm.Start(HighlightLater(hit.Unit));
	});
}

void EnemiesCombatHighlighter::Disable()
{
	_hits.End();
	_calm.Stop();
}

Flow<> EnemiesCombatHighlighter::HighlightLater(Ref<IUnit> enemy)
{
	co_await Seconds(_settings.LastPunchTime());
	// Checked only after the wait, during which the enemy may have been destroyed.
	if (enemy && enemy->Team() == UnitType::Enemy && enemy->EnemyController())
		_signals.Tell(ActivateEnemyGroupIndicatorsSignal{enemy->EnemyController()->EnemyGroup()});
}

} // namespace rooftop
