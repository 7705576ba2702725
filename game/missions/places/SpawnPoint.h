#pragma once

#include "engine/scene/Component.h"
#include "game/missions/ISpawnPoint.h"

namespace rooftop {

class IDistrictIdProvider;
class IDistrictLockersStorage;
class ISpawnPointsStorage;

class SpawnPoint : public Component, public ISpawnPoint
{
public:
	SpawnPointId Key{""};

	void Construct(ISpawnPointsStorage& points, const IDistrictIdProvider& districts,
		const IDistrictLockersStorage& lockers);

	const SpawnPointId& Id() const override { return Key; }
	Vector3 Position() const override;
	Quaternion Rotation() const override;
	SceneObject& Transform() const override { return Object(); }
	rooftop::DistrictId DistrictId() const override;
	bool IsInsideLocker() const override;

	DESCRIBED(SpawnPoint)

private:
	const IDistrictIdProvider* _districts = nullptr;
	const IDistrictLockersStorage* _lockers = nullptr;
};

} // namespace rooftop
