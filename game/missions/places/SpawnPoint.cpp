#include "game/missions/places/SpawnPoint.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/city/IDistrictAreas.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/missions/ISpawnPointsProvider.h"

namespace rooftop {

DESCRIBE_DERIVED(SpawnPoint, Component, Key)

void SpawnPoint::Construct(ISpawnPointsStorage& points, const IDistrictIdProvider& districts,
	const IDistrictLockersStorage& lockers)
{
	_districts = &districts;
	_lockers = &lockers;
	points.Add(*this);
}

Vector3 SpawnPoint::Position() const { return Object().Position(); }

Quaternion SpawnPoint::Rotation() const { return Object().Rotation(); }

DistrictId SpawnPoint::DistrictId() const { return _districts->GetDistrictId(Position()); }

bool SpawnPoint::IsInsideLocker() const { return _lockers->IsInsideAnyLocker(Position()); }

} // namespace rooftop
