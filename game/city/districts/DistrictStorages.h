/*
 * Two stores of the same shape hold the volumes and the lockers of a scene, at most one for each
 * district. Areas stay from Add until Clear.
 */
#pragma once

#include "base/ids/DistrictId.h"
#include "base/records/Map.h"
#include "game/city/IDistrictAreas.h"
#include "game/core/ISceneTenant.h"

namespace rooftop {

class DistrictVolumesStorage final : public IDistrictVolumesStorage, public ISceneTenant
{
public:
	void Add(Ref<IDistrictVolume> volume) override;
	void Clear() override { _volumes.Clear(); }
	// Entries that still hold their area would make Add throw when the next scene brings the same
	// district.
	void LeaveScene() override { Clear(); }
	IDistrictVolume* Find(const DistrictId& districtId) const override;
	IDistrictVolume* FindByPosition(const Vector3& position) const override;

private:
	// A reference in here may be null, which the lookups treat as no area.
	Map<DistrictId, Ref<IDistrictVolume>> _volumes;
};

class DistrictLockersStorage final : public IDistrictLockersStorage, public ISceneTenant
{
public:
	void Add(Ref<IDistrictLocker> locker) override;
	void Clear() override { _lockers.Clear(); }
	void LeaveScene() override { Clear(); }
	IDistrictLocker* Find(const DistrictId& districtId) const override;
	bool IsInsideAnyLocker(const Vector3& point) const override;
	IDistrictLocker* FindNearest(const Vector3& point) const override;

private:
	Map<DistrictId, Ref<IDistrictLocker>> _lockers;
};

} // namespace rooftop
