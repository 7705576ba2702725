/*
 * Offers the player's unit, along with his health and battle state as properties that are
 * refreshed at each tick.
 */
#pragma once

#include "base/Ref.h"
#include "base/container/Hooks.h"
#include "game/units/IPlayerProvider.h"

#include <array>

namespace rooftop {

class IUnitFactory;
class SignalBus;

class PlayerProvider final : public IPlayerProvider, public IInitialize, public ITick
{
public:
	PlayerProvider(IUnitFactory& units, SignalBus& game);

	// May be null, so test it before use.
	IUnit* Player() const override { return _player.Get(); }
	const Event<IUnit&>& OnSpawnPlayer() const override { return _playerSpawned; }
	const Property<int>& Health() const override { return _health; }
	const Property<bool>& IsInBattle() const override { return _isInBattle; }

	void Initialize() override;
	void Tick() override;

private:
	void Follow(IUnit& player);
	template<class Signal> Subscription Relay(SignalBus& player);

	IUnitFactory& _units;
	SignalBus& _game;
	Ref<IUnit> _player;
	Event<IUnit&> _playerSpawned;
	Property<int> _health;
	Property<bool> _isInBattle;
	bool _isLinked = false; // whether it follows a player whose birth it was told of
	Subscription _spawn;
	// One for each relay in `Follow`. A longer list there doesn't compile until this number is
	// raised; a shorter one leaves the rest empty.
	std::array<Subscription, 13> _relays;
};

} // namespace rooftop
