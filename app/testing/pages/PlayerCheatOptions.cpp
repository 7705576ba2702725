/*
 * Kills the hero, shows his health, shakes the camera and switches damage on or off. The hero is
 * asked for anew at each use, as there may be none. Damage is blocked by a flow that applies the
 * Invulnerable attribute every frame, while the switch shows whether the attribute is there now.
 */
#include "app/testing/pages/PlayerCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "engine/flow/Waits.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

void PlayerCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Player", 7);
	options.Action("KillPlayer", [this] { Kill(); });
	options.Value("Can take damage", [this] { return CanTakeDamage(); }, [this](bool can) { SetCanTakeDamage(can); });
	options.Shown("Player Health", [this] { return _players.Player() ? _players.Player()->Health().CurrentHp() : 0; });
	options.Action("Test Shake", [this] { _cameras.Shake(1); });
}

void PlayerCheatOptions::Kill()
{
	if (IUnit* player = _players.Player())
	{
		// Marks the hero as dying before the death handler runs; his health isn't changed here.
		player->State().Attributes().TryApply(UnitAttribute::Dying);
		player->DeathHandler().Death();
	}
}

bool PlayerCheatOptions::CanTakeDamage() const
{
	const IUnit* player = _players.Player();
	// Without a hero this is false, just as for a protected one.
	return player && !player->State().Attributes().Has(UnitAttribute::Invulnerable);
}

void PlayerCheatOptions::SetCanTakeDamage(bool canTakeDamage)
{
	// The old flow ends first: otherwise a second would run beside it, or it would put the
	// attribute back after the removal below.
	_flows.Stop();
	if (!canTakeDamage)
		_flows.Start(Protect());
	else if (IUnit* player = _players.Player())
		player->State().Attributes().TryRemove(UnitAttribute::Invulnerable);
}

// Protects the hero anew in every frame, since others end that, and the next hero isn't protected.
Flow<> PlayerCheatOptions::Protect()
{
	while (true)
	{
		if (IUnit* player = _players.Player())
			player->State().Attributes().TryApply(UnitAttribute::Invulnerable);
		co_await NextFrame();
	}
}

} // namespace rooftop
