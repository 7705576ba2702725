/*
 * Switches the volume and locker of each district by whether it is unlocked, and answers which
 * district a point or the player is in. Both answers fall back to the first district of the
 * provider, so its list must not be empty. SetupDistricts applies the state that holds at the
 * moment of the call.
 */
#include "game/city/districts/DistrictManager.h"

#include "base/AssertUtils.h"
#include "base/events/SignalBus.h"
#include "game/city/IDistrictAreas.h"
#include "metagame/rules/districts/District.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/districts/IDistrictProvider.h"

namespace rooftop {

void DistrictManager::SetupDistricts()
{
	auto enable = [](IDistrictArea* area, bool isEnabled) {
		if (area && isEnabled)
			area->Enable();
		else if (area)
			area->Disable();
	};
	for (const District& district : _districts.GetAllDistricts())
	{
		enable(_volumes.Find(district.DistrictId()), district.IsUnlocked());
		enable(_lockers.Find(district.DistrictId()), !district.IsUnlocked());
	}
}

DistrictId DistrictManager::GetDistrictId(const Vector3& position) const
{
	const IDistrictVolume* volume = _volumes.FindByPosition(position);
	// A point inside the volume of a locked district counts as one in the first district.
	return volume && _districts.GetDistrict(volume->DistrictId()).IsUnlocked() ? volume->DistrictId() : DefaultDistrictId();
}

DistrictId DistrictManager::PlayerCurrentDistrictId() const
{
	return _playerDistrict.IsMissing() ? DefaultDistrictId() : _playerDistrict;
}

void DistrictManager::SetPlayerCurrentDistrictId(const DistrictId& districtId)
{
	AssertUtils::NotEmpty(districtId, "districtId");
	// Compares with the effective district: while none is stored, entering the first one stores
	// nothing and tells nobody.
	if (districtId == PlayerCurrentDistrictId())
		return;
	// Stored before the signal, so that a listener who asks for the current district gets the new
	// one.
	_playerDistrict = districtId;
	_signals.Tell(PlayerDistrictChangedSignal{districtId});
}

DistrictId DistrictManager::DefaultDistrictId() const { return _districts.GetAllDistricts().at(0).DistrictId(); }

} // namespace rooftop
