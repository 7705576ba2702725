/*
 * Declares the factory that puts the player's unit into the world, swaps it for another hero's and
 * takes it away. It owns none of the services it refers to, and asks the player provider for the
 * current unit instead of storing one.
 */
#pragma once

#include "game/flow/IPlayerFactory.h"

namespace rooftop {

class EffectsPoolsManger;
class IBotTargetsStorage;
class ICameraManager;
class IHeroSquadConfiguration;
class IPlayerProvider;
class IUnit;
class IUnitFactory;
class IUnitsDatabase;

class PlayerFactory final : public IPlayerFactory
{
public:
	PlayerFactory(IUnitFactory& units, const IPlayerProvider& players, const IUnitsDatabase& kinds,
		EffectsPoolsManger& effects, const IHeroSquadConfiguration& squad, IBotTargetsStorage& targets,
		ICameraManager& cameras)
		: _units(units), _players(players), _kinds(kinds), _effects(effects), _squad(squad), _targets(targets),
		  _cameras(cameras) {}

	void SpawnPlayer(IHeroSquadMember& member) override;
	void RegeneratePlayer(IHeroSquadMember& member, const Vector3& position, const Quaternion& rotation) override;
	void DestroyPlayer(bool resetCamera) override;

private:
	// Doesn't remove a previous player; both callers run DestroyPlayer before it.
	IUnit& SpawnPlayer(IHeroSquadMember& member, const Vector3& position, const Quaternion& rotation);
	void PlayChangeHeroEffect(const Vector3& position);

	IUnitFactory& _units;
	const IPlayerProvider& _players;
	const IUnitsDatabase& _kinds;
	EffectsPoolsManger& _effects;
	const IHeroSquadConfiguration& _squad;
	IBotTargetsStorage& _targets;
	ICameraManager& _cameras;
};

} // namespace rooftop
