#pragma once

#include "base/ids/EquipmentId.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/phases/TalkPhases.h"
#include "game/missions/stages/FightStages.h"

namespace rooftop {

// Enemies wait at the start point.
struct FightMissionConfig : MissionConfig, Fight
{
	float CarMovementBlockAreaRadius = 0; // no cars drive there
	bool SetTrafficLightsToRed = false;
	bool ResetTrafficLights = false; // in the end
	bool IsBoss = false;
	Owned<InteractionPhaseConfig> InteractionConfig; // what appears when it is over
	List<EquipmentId> Equipment = Empty;             // that the player wears in it

	MissionType Type() const override { return IsBoss ? MissionType::BossFight : MissionType::Fight; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(FightMissionConfig)

protected:
	// Adds the fight as it comes after a scene.
	void AddFight(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const;
};

} // namespace rooftop
