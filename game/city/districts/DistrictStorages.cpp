/*
 * Keeps one area for each district in a map and looks it up by id or by a point. Volumes and
 * lockers share the same templates; the two classes only choose the map and the word for the error
 * text.
 */
#include "game/city/districts/DistrictStorages.h"

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

namespace {

template <typename Area>
void AddTo(Map<DistrictId, Ref<Area>>& areas, Ref<Area> area, const char* kind)
{
	// A new id gets an empty entry here, which is then filled. An entry whose reference is null
	// can be filled again; only a living area counts as a second one.
	Ref<Area>& place = areas[area->DistrictId()];
	if (place)
		throw InvalidOperationException(Format("District {0} has a second {1}", area->DistrictId(), kind));
	place = std::move(area);
}

template <typename Area>
Area* FindById(const Map<DistrictId, Ref<Area>>& areas, const DistrictId& districtId)
{
	const Ref<Area>* area = areas.Find(districtId);
	return area ? area->Get() : nullptr;
}

template <typename Area>
Area* FindByPoint(const Map<DistrictId, Ref<Area>>& areas, const Vector3& point)
{
	for (const auto& [id, area] : areas)
		if (area && area->Contains(point))
			return area.Get();
	return nullptr;
}

} // namespace

void DistrictVolumesStorage::Add(Ref<IDistrictVolume> volume) { AddTo(_volumes, std::move(volume), "volume"); }

IDistrictVolume* DistrictVolumesStorage::Find(const DistrictId& districtId) const
{
	return FindById(_volumes, districtId);
}

IDistrictVolume* DistrictVolumesStorage::FindByPosition(const Vector3& position) const
{
	return FindByPoint(_volumes, position);
}

void DistrictLockersStorage::Add(Ref<IDistrictLocker> locker) { AddTo(_lockers, std::move(locker), "locker"); }

IDistrictLocker* DistrictLockersStorage::Find(const DistrictId& districtId) const
{
	return FindById(_lockers, districtId);
}

bool DistrictLockersStorage::IsInsideAnyLocker(const Vector3& point) const { return FindByPoint(_lockers, point); }

IDistrictLocker* DistrictLockersStorage::FindNearest(const Vector3& point) const
{
	// A locker around the point wins over one whose centre is closer. Otherwise the centres
	// decide: with centres 8 and 5 away, the second is taken. Null only if no locker is left.
	IDistrictLocker* nearest = FindByPoint(_lockers, point);
	if (nearest)
		return nearest;
	for (const auto& [id, locker] : _lockers)
		if (locker && (!nearest || Distance(locker->Center(), point) < Distance(nearest->Center(), point)))
			nearest = locker.Get();
	return nearest;
}

} // namespace rooftop
