/*
 * Holds the current player for the rest of the game and passes signals from his own bus on to the
 * game's. When a player spawns, `Follow` takes him over, brings health and battle state up to
 * date, replaces the relays and only then announces him. After that `Tick` keeps both properties
 * current.
 */
#include "game/units/player/PlayerProvider.h"

#include "base/events/SignalBus.h"
#include "game/analytics/CustomAnalyticsSkillSignal.h"
#include "game/core/TryTo.h"
#include "game/signals/BattleScreenSignals.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitSignals.h"

namespace rooftop {

PlayerProvider::PlayerProvider(IUnitFactory& units, SignalBus& game)
	: _units(units), _game(game), _player(units.Player())
{
}

void PlayerProvider::Initialize()
{
	_spawn = _units.OnSpawnPlayer().Subscribe([this](IUnit& player) { Follow(player); });
}

template<class Signal>
Subscription PlayerProvider::Relay(SignalBus& player)
{
	return player.Subscribe<Signal>([this](const Signal& signal) { _game.Tell(signal); });
}

void PlayerProvider::Follow(IUnit& player)
{
	_player = player;
	_isLinked = true;
	TryTo("show the health of a new player", [this] { Tick(); }); // a failing window mustn't stop the signals below
	SignalBus& bus = player.Events();
	// The assignment also drops the relays of the player before. They are in place before the
	// announcement below, so signals that its listeners cause on the player's bus get through.
	_relays = {Relay<TakeDamageSignal>(bus), Relay<StartCounterReactionSignal>(bus), Relay<ActiveSkillLaunchedSignal>(bus),
		Relay<PassiveSkillLaunchResponseSignal>(bus), Relay<HighlightLaunchResponseSignal>(bus),
		Relay<SkillStartSignal>(bus), Relay<UnitDeathSignal>(bus), Relay<SubtractHealthSignal>(bus),
		Relay<WebZipStartedSignal>(bus), Relay<CinematicSetStateSignal>(bus), Relay<MovementStateStartedSignal>(bus),
		Relay<CustomAnalyticsSkillSignal>(bus), Relay<ShowHitsDamageSignal>(bus)};
	_playerSpawned.Tell(player);
}

void PlayerProvider::Tick()
{
	// A player who was already there at construction isn't read until a spawn has been reported.
	if (!_isLinked || !_player)
		return;
	_health.Set(_player->Health().CurrentHp());
	_isInBattle.Set(_player->State().InBattle().Value());
}

} // namespace rooftop
