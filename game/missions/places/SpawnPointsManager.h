#pragma once

#include "base/records/Map.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class SpawnPointsManager final : public ISpawnPointsProvider, public ISpawnPointsStorage
{
public:
	ISpawnPoint& Get(const SpawnPointId& id) const override;
	ISpawnPoint& GetRandom() const override;

	// Of two with the same id the newer one counts: a mission may be placed again while its old points still stand.
	void Add(Ref<ISpawnPoint> point) override;
	void Clear() override { _points.Clear(); }

private:
	Map<SpawnPointId, Ref<ISpawnPoint>> _points;
};

} // namespace rooftop
