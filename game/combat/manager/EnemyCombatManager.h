#pragma once

#include "game/combat/manager/CombatManager.h"

namespace rooftop {

class IBotTargetsStorage;

// That of whoever thinks for himself: he fights whom all enemies fight. When one of those is gone, he stops.
class EnemyCombatManager final : public CombatManager
{
public:
	void Construct(IBotTargetsStorage& targets, IActiveEnemyProvider& enemies);

	std::span<const Ref<IUnit>> EnemyAround() const override;
	std::span<const Ref<IUnit>> Allies() const override;
	IActiveEnemyProvider& EnemyProvider() const override { return *_enemies; }

	DESCRIBED(EnemyCombatManager)

private:
	IActiveEnemyProvider* _enemies = nullptr;
	IBotTargetsStorage* _targets = nullptr;
	Subscription _targetRemoved;
};

} // namespace rooftop
