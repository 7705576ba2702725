/*
 * Keeps track of the beacons that are lit and reuses those that went out. Turning on looks for one
 * of the same kind and place, then in the pool, and only then instantiates. Turning off
 * deactivates the matches and moves them to the pool. References in both lists may have become
 * null, so they are checked before use.
 */
#include "game/camera/beacons/BeaconService.h"

#include "engine/scene/Scenes.h"
#include "game/camera/BeaconConfiguration.h"
#include "game/camera/beacons/Beacon.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/IndicatorSetConfig.h"
#include "game/missions/SpawnPointId.h"

#include <algorithm>

namespace rooftop {

void BeaconService::TurnOn(IndicatorType indicatorType, const Vector3& position)
{
	if (std::ranges::find(_configuration.ExcludeFromMissions, indicatorType) != _configuration.ExcludeFromMissions.end())
		return;
	const BeaconConfig& info = _configuration.GetBeaconInfo(indicatorType);
	const Color& color = _indicators.Get(indicatorType).IconColor;
	Beacon& beacon = FindOrTake(indicatorType, position);
	// Also done for a beacon that is already lit, so turning it on again refreshes it and adds no
	// second one.
	beacon.SetInfo(info, color);
	beacon.Object().SetPosition(position);
}

void BeaconService::TurnOn(IndicatorType indicatorType, const SpawnPointId& point)
{
	TurnOn(indicatorType, _points.Get(point).Position());
}

void BeaconService::TurnOn(const IMissionInfo& mission) { TurnOn(mission.IndicatorType(), mission.MissionStartPoint()); }

void BeaconService::TurnOff(IndicatorType indicatorType, const SpawnPointId& point)
{
	TurnOff(indicatorType, _points.Get(point).Position());
}

void BeaconService::TurnOff(IndicatorType indicatorType, const Vector3& position)
{
	// Compares with the position given when it was turned on, so the same one has to be passed
	// again.
	Return([&](const ActiveBeacon& beacon) { return beacon.Type == indicatorType && beacon.Position == position; });
}

void BeaconService::TurnOff(IndicatorType indicatorType)
{
	Return([&](const ActiveBeacon& beacon) { return beacon.Type == indicatorType; });
}

std::vector<BeaconPlace> BeaconService::Places() const
{
	std::vector<BeaconPlace> places;
	for (const ActiveBeacon& active : _active)
		if (active.Beacon)
			places.push_back({active.Type, active.Position});
	return places;
}

Beacon& BeaconService::FindOrTake(IndicatorType type, const Vector3& position)
{
	// Entries whose beacon is gone must go first: the loop below dereferences what it finds, and a
	// lost beacon would block its place.
	std::erase_if(_active, [](const ActiveBeacon& beacon) { return !beacon.Beacon; });
	for (const ActiveBeacon& active : _active)
		if (active.Type == type && active.Position == position)
			return *active.Beacon;
	return *_active.emplace_back(type, position, Take()).Beacon;
}

Beacon& BeaconService::Take()
{
	while (!_pool.empty())
	{
		// Copied before `pop_back`, which destroys the element.
		const Ref<Beacon> last = _pool.back();
		_pool.pop_back();
		if (!last)
			continue;
		last->Object().SetActive(true);
		return *last;
	}
	return Scenes::Current().Instantiate(*_configuration.BeaconTemplate, {.Services = &_services});
}

template<class Matches>
void BeaconService::Return(Matches matches)
{
	// The predicate also hands the beacons back, which works because it is applied exactly once to
	// each element.
	std::erase_if(_active, [&](const ActiveBeacon& active) {
		if (!matches(active))
			return false;
		if (active.Beacon)
		{
			active.Beacon->Object().SetActive(false);
			_pool.push_back(active.Beacon);
		}
		// An entry without a beacon is dropped too, but nothing goes to the pool for it.
		return true;
	});
}

} // namespace rooftop
