#pragma once

#include "base/ids/DistrictId.h"
#include "game/city/IDistrictIdProvider.h"

namespace rooftop {

class IDistrictLockersStorage;
class IDistrictProvider;
class IDistrictVolumesStorage;
class SignalBus;

// Places outside all districts that are open belong to the first one.
class DistrictManager final : public IDistrictIdProvider, public IDistrictIdUpdater, public IDistrictManager
{
public:
	DistrictManager(const IDistrictVolumesStorage& volumes, const IDistrictLockersStorage& lockers,
		IDistrictProvider& districts, SignalBus& signals)
		: _volumes(volumes), _lockers(lockers), _districts(districts), _signals(signals) {}

	void SetupDistricts() override;

	DistrictId PlayerCurrentDistrictId() const override;
	DistrictId GetDistrictId(const Vector3& position) const override;
	void SetPlayerCurrentDistrictId(const DistrictId& districtId) override;

private:
	DistrictId DefaultDistrictId() const;

	const IDistrictVolumesStorage& _volumes;
	const IDistrictLockersStorage& _lockers;
	IDistrictProvider& _districts;
	SignalBus& _signals;
	DistrictId _playerDistrict; // missing until he has entered another than the first
};

} // namespace rooftop
