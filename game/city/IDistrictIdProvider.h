#pragma once

namespace rooftop {

struct DistrictId;
struct Vector3;

// Which district is where.
class IDistrictIdProvider
{
public:
	virtual ~IDistrictIdProvider() = default;

	virtual DistrictId PlayerCurrentDistrictId() const = 0; // the first district until the player has entered another
	virtual DistrictId GetDistrictId(const Vector3& position) const = 0;
};

// Volumes tell it where the player is.
class IDistrictIdUpdater
{
public:
	virtual ~IDistrictIdUpdater() = default;
	virtual void SetPlayerCurrentDistrictId(const DistrictId& districtId) = 0;
};

// Opens and locks districts as the player's progress has it.
class IDistrictManager
{
public:
	virtual ~IDistrictManager() = default;
	virtual void SetupDistricts() = 0;
};

} // namespace rooftop
