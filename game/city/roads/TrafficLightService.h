#pragma once

#include "base/container/Hooks.h"
#include "game/city/ITrafficLightService.h"

#include <vector>

namespace rooftop {

class TrafficLightController;
struct CarTrafficConfigurations;

// The lights of the loaded scene. It looks at them only when one is due, however many there are.
class TrafficLightService final : public ITrafficLightService, public ITick
{
public:
	explicit TrafficLightService(const CarTrafficConfigurations& configurations) : _configurations(configurations) {}

	const CarTrafficConfigurations& Configurations() const { return _configurations; }
	void Add(TrafficLightController& light) { _trafficLights.push_back(&light); }
	void Remove(TrafficLightController& light) { std::erase(_trafficLights, &light); }

	void SynchronizeLights() override;
	void SetAllSignals(TrafficLightState state) override;
	void Tick() override;

private:
	const CarTrafficConfigurations& _configurations;
	std::vector<TrafficLightController*> _trafficLights;
	double _nextSwitch = 0;
};

} // namespace rooftop
