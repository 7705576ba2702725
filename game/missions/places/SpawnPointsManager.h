#pragma once

#include "base/records/Map.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/SpawnPointId.h"

#include <memory>

namespace rooftop {

class IDistrictIdProvider;
class IDistrictLockersStorage;

class SpawnPointsManager final : public ISpawnPointsProvider, public ISpawnPointsStorage
{
public:
	SpawnPointsManager(const IDistrictIdProvider& districts, const IDistrictLockersStorage& lockers);
	~SpawnPointsManager();

	ISpawnPoint& Get(const SpawnPointId& id) const override;
	ISpawnPoint& GetRandom() const override;

	// Of two with the same id the newer one counts: a mission may be placed again while its old points still stand.
	void Add(const SpawnPointId& id, SceneObject& place) override;
	void Clear() override;

private:
	class Point;

	const IDistrictIdProvider& _districts;
	const IDistrictLockersStorage& _lockers;
	Map<SpawnPointId, std::shared_ptr<Point>> _points;
};

} // namespace rooftop
