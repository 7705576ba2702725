#pragma once

#include "base/ids/EquipmentId.h"
#include "game/missions/IPhaseConfig.h"

namespace rooftop {

// The player wears something until the end of the mission.
struct EquipEquipmentPhaseConfig : IPhaseConfig
{
	rooftop::EquipmentId EquipmentId;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(EquipEquipmentPhaseConfig)
};

void AddEquipment(const List<rooftop::EquipmentId>& equipment, PhaseConfigs& phases); // a phase for each

} // namespace rooftop
