#pragma once

#include "base/events/Subscription.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <array>

namespace rooftop {

class IHeroesSquadService;
class IUnit;
class IUnitFactory;
class SignalBus;

// Keeps the squad and the hero on the street in step: whoever is switched out keeps his wounds and his energy.
class HeroSquadMediator final : public INeedInitialize
{
public:
	HeroSquadMediator(IHeroesSquadService& squad, IUnitFactory& units, SignalBus& game)
		: _squad(squad), _units(units), _game(game) {}

	void Initialize() override;

private:
	void Follow(IUnit& player);

	IHeroesSquadService& _squad;
	IUnitFactory& _units;
	SignalBus& _game;
	std::array<Subscription, 4> _subscriptions;
	std::array<Subscription, 3> _player;
};

} // namespace rooftop
