/*
 * Finds the active units of a group and tells whether any of them has agro.
 */
#pragma once

#include "game/enemies/IEnemyGroupService.h"

namespace rooftop {

class IActiveEnemyProvider;

class EnemyGroupService final : public IEnemyGroupService
{
public:
	explicit EnemyGroupService(const IActiveEnemyProvider& enemies) : _enemies(enemies) {}

	std::vector<Ref<IUnit>> Get(EnemyGroupId groupId) const override;
	bool IsFighting(EnemyGroupId groupId) const override;

private:
	// Not owned; the provider has to outlive this service.
	const IActiveEnemyProvider& _enemies;
};

} // namespace rooftop
