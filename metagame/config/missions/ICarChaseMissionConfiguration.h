#pragma once

#include "base/ids/UnitId.h"

namespace rooftop {

// What is set holds for the rest of the run.
class ICarChaseMissionConfiguration
{
public:
	virtual ~ICarChaseMissionConfiguration() = default;

	virtual float DefaultCarTargetColliderSize() const = 0;
	virtual void SetDefaultCarTargetColliderSize(float size) = 0;
	virtual float MissionCarSearchDistance() const = 0;
	virtual void SetMissionCarSearchDistance(float distance) = 0;

	virtual float GetWebHandleSizeForCharacter(UnitId unitId) const = 0;
};

} // namespace rooftop
