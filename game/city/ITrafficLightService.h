#pragma once

#include "base/records/Describe.h"

namespace rooftop {

enum class TrafficLightState
{
	Stop = 0,
	Wait = 1,
	Move = 2,
};
ENUM(TrafficLightState, Stop, Wait, Move)

class ITrafficLightService
{
public:
	virtual ~ITrafficLightService() = default;

	virtual void SynchronizeLights() = 0;                    // all begin their round anew
	virtual void SetAllSignals(TrafficLightState state) = 0; // until the next `SynchronizeLights`
};

} // namespace rooftop
