#pragma once

#include "game/missions/stages/IStage.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

// A stage during which the player has some attributes, such as a delivery. Stages without attributes derive from `IStage`.
struct BaseStage : IStage
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const final;

	DESCRIBED(BaseStage)

protected:
	virtual void AddPhasesInternal(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const = 0;
	virtual List<UnitAttribute> GetAttributesToAddOnStartStage() const = 0;
	virtual List<UnitAttribute> GetAttributesToRemoveOnFinishStage() const = 0;
};

} // namespace rooftop
