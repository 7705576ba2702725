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

// Those that are turned off wait for the next place. All of a scene go with it.
class BeaconService final : public IBeaconService
{
public:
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
