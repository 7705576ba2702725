/*
 * Declares the link between the squad's choice of hero and skin and the unit on the scene. It owns
 * nothing but its subscriptions, and Initialize must run before it reacts to anything.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

#include <array>
#include <span>

namespace rooftop {

class ICharacterProvider;
class IHeroesSquadService;
class IPlayerFactory;
class IPlayerProvider;
class SignalBus;
struct CharacterId;
struct CharacterSkinId;
struct UnitAttribute;
struct UnitSettings;

// Another hero or another skin takes over where the last one stood; between missions everybody gets well.
class PlayerUnitController final : public IInitialize
{
public:
	PlayerUnitController(SignalBus& game, const ICharacterProvider& heroes, const IPlayerProvider& players,
		IPlayerFactory& factory, IHeroesSquadService& squad, const UnitSettings& settings)
		: _game(game), _heroes(heroes), _players(players), _factory(factory), _squad(squad), _settings(settings) {}

	void Initialize() override;

private:
	void NewCharacterSelected(CharacterId hero);
	void OnCharacterSkinSelected(CharacterSkinId skin);
	// The attributes are only viewed, so the caller must keep them alive until this returns.
	void RebuildCharacter(std::span<const UnitAttribute> savedAttributes);

	SignalBus& _game;
	const ICharacterProvider& _heroes;
	const IPlayerProvider& _players;
	IPlayerFactory& _factory;
	IHeroesSquadService& _squad;
	const UnitSettings& _settings;
	// The size must match the list in Initialize: one entry more there doesn't compile.
	std::array<Subscription, 10> _subscriptions;
};

} // namespace rooftop
