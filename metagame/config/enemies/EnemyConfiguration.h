/*
 * Declares the enemy lookup over a provider that must outlive it.
 */
#pragma once

#include "metagame/config/enemies/IEnemyConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct EnemySetConfig;

class EnemyConfiguration final : public IEnemyConfiguration
{
public:
	explicit EnemyConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	const List<Stat>& GetStats(UnitId enemyId, int campaignLevel) const override;
	std::vector<UnitId> GetAllEnemies() const override;
	std::shared_ptr<const IContent> GetEnemyDrop(UnitId enemyId) const override;

private:
	// The one way to the enemy set for the public methods. The result belongs to the config, so it
	// isn't stored here.
	const EnemySetConfig& Set() const;

	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
