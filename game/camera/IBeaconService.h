#pragma once

#include "base/maths/Vector3.h"

#include <vector>

namespace rooftop {

enum class IndicatorType;
class IMissionInfo;
struct SpawnPointId;

struct BeaconPlace
{
	IndicatorType Type;
	Vector3 Position;
};

// Columns of light that stand where something waits: one for each kind and place.
class IBeaconService
{
public:
	virtual ~IBeaconService() = default;

	virtual void TurnOn(IndicatorType indicatorType, const Vector3& position) = 0;
	virtual void TurnOn(IndicatorType indicatorType, const SpawnPointId& point) = 0;
	virtual void TurnOn(const IMissionInfo& mission) = 0;

	virtual void TurnOff(IndicatorType indicatorType, const SpawnPointId& point) = 0;
	virtual void TurnOff(IndicatorType indicatorType, const Vector3& position) = 0;
	virtual void TurnOff(IndicatorType indicatorType) = 0; // all of this kind, whoever turned them on

	virtual std::vector<BeaconPlace> Places() const = 0; // of all that are on
};

} // namespace rooftop
