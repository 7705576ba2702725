#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"

namespace rooftop {

struct DistrictId;

// A part of the scene that belongs to a district.
class IDistrictArea
{
public:
	virtual ~IDistrictArea() = default;

	virtual const rooftop::DistrictId& DistrictId() const = 0;
	virtual bool Contains(const Vector3& point) const = 0;
	virtual void Enable() = 0;
	virtual void Disable() = 0;
};

// Where a district is.
class IDistrictVolume : public IDistrictArea {};

// What keeps the player out of a district that is locked.
class IDistrictLocker : public IDistrictArea
{
public:
	virtual Vector3 Center() const = 0;
};

// The areas of the loaded scene, which add themselves.
class IDistrictVolumesStorage
{
public:
	virtual ~IDistrictVolumesStorage() = default;
	virtual void Add(Ref<IDistrictVolume> volume) = 0;
	virtual void Clear() = 0;
	virtual IDistrictVolume* Find(const DistrictId& districtId) const = 0;
	virtual IDistrictVolume* FindByPosition(const Vector3& position) const = 0;
};

class IDistrictLockersStorage
{
public:
	virtual ~IDistrictLockersStorage() = default;
	virtual void Add(Ref<IDistrictLocker> locker) = 0;
	virtual void Clear() = 0;
	virtual IDistrictLocker* Find(const DistrictId& districtId) const = 0;
	virtual bool IsInsideAnyLocker(const Vector3& point) const = 0;
	virtual IDistrictLocker* FindNearest(const Vector3& point) const = 0; // a locker around the point comes first
};

} // namespace rooftop
