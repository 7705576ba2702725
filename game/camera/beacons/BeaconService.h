/*
 * Keeps the record of which beacons are lit: an entry in `_active` joins a beacon with its type
 * and position, while `_pool` holds beacons without either. Callers name a place by position,
 * spawn point or mission, but an active entry stores just type and position, so a spawn point has
 * to be turned into a position before it can be matched.
 */
#pragma once

#include "base/Ref.h"
#include "game/camera/IBeaconService.h"

#include <vector>

namespace rooftop {

class Beacon;
class Container;
class ISpawnPointsProvider;
struct BeaconConfiguration;
struct IndicatorSetConfig;

// Columns that are turned off are used again at the next place. The end of a scene takes all its columns along.
class BeaconService final : public IBeaconService
{
public:
	// All four are kept as references, so they must outlive the service.
	BeaconService(const BeaconConfiguration& configuration, const IndicatorSetConfig& indicators,
		const ISpawnPointsProvider& points, Container& services)
		: _configuration(configuration), _indicators(indicators), _points(points), _services(services) {}

	void TurnOn(IndicatorType indicatorType, const Vector3& position) override;
	void TurnOn(IndicatorType indicatorType, const SpawnPointId& point) override;
	void TurnOn(const IMissionInfo& mission) override;
	void TurnOff(IndicatorType indicatorType, const SpawnPointId& point) override;
	void TurnOff(IndicatorType indicatorType, const Vector3& position) override;
	void TurnOff(IndicatorType indicatorType) override;
	std::vector<BeaconPlace> Places() const override;

private:
	struct ActiveBeacon
	{
		IndicatorType Type;
		Vector3 Position;
		// The qualified name is needed because the field has the same name as its type.
		Ref<rooftop::Beacon> Beacon;
	};

	Beacon& FindOrTake(IndicatorType type, const Vector3& position);
	Beacon& Take();
	template<class Matches> void Return(Matches matches);

	const BeaconConfiguration& _configuration;
	const IndicatorSetConfig& _indicators;
	const ISpawnPointsProvider& _points;
	Container& _services;
	std::vector<ActiveBeacon> _active;
	std::vector<Ref<Beacon>> _pool;
};

} // namespace rooftop
