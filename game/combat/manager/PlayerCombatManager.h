/*
 * Gives the hero's combat its enemies from one provider, which has to be set before they are asked
 * for.
 */
#pragma once

#include "game/combat/manager/CombatManager.h"

namespace rooftop {

// The hero's: he fights all enemies, alone.
class PlayerCombatManager final : public CombatManager
{
public:
	// Hides the Construct of the base class, which needs its own call.
	void Construct(IActiveEnemyProvider& enemies) { _enemies = &enemies; }

	std::span<const Ref<IUnit>> EnemyAround() const override;
	std::span<const Ref<IUnit>> Allies() const override { return {}; }
	IActiveEnemyProvider& EnemyProvider() const override { return *_enemies; }

	DESCRIBED(PlayerCombatManager)

private:
	IActiveEnemyProvider* _enemies = nullptr;
};

} // namespace rooftop
