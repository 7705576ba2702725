/*
 * Passes changes of the player's unit and of the owned characters on to the squad. Initialize
 * listens for both, and each newly spawned player goes to Follow, which moves the health and
 * energy subscriptions over to that unit.
 */
#include "game/flow/squad/HeroSquadMediator.h"

#include "base/events/SignalBus.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"

namespace rooftop {

void HeroSquadMediator::Initialize()
{
	_subscriptions = {
		_units.OnSpawnPlayer().Subscribe([this](IUnit& player) { Follow(player); }),
		_game.Subscribe<CharacterObtainedSignal>([this](const CharacterObtainedSignal& signal) {
			// Characters reported at level 0 don't join the squad.
			if (signal.CharacterLevel > 0)
				_squad.TryAddMember(signal.CharacterId);
		}),
		_game.Subscribe<CharacterUnobtainedSignal>(
			[this](const CharacterUnobtainedSignal& signal) { _squad.TryRemoveMember(signal.CharacterId); }),
		_game.Subscribe<TemporaryCharacterObtainedSignal>([this](const TemporaryCharacterObtainedSignal& signal) {
			_squad.TryAddTemporaryMember(signal.CharacterId);
		}),
	};
	// A player who spawned before the subscription above would otherwise be missed.
	if (IUnit* player = _units.Player())
		Follow(*player);
}

void HeroSquadMediator::Follow(IUnit& player)
{
	// The unit is held by a reference that is tested on each call, since the callback may run when
	// the unit is gone.
	auto copyHealth = [this, unit = Ref<IUnit>(player)] {
		if (unit && _squad.HasSelectedMember())
			_squad.SetSelectedMemberHealth(unit->Health().Normalize());
	};
	const IUnitState& state = player.State();
	// Takes the place of the subscriptions to the player before.
	_player = {
		state.Health().Subscribe(copyHealth),
		state.OnReceiveSkillEnergy().Subscribe([this](int amount) { _squad.ReceiveSkillEnergy(amount); }),
		state.OnSpendSkillEnergy().Subscribe([this](int amount) { _squad.SpendSkillEnergy(amount); }),
	};
	// The squad gets the present health now, without waiting for a change.
	copyHealth();
}

} // namespace rooftop
