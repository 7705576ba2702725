#pragma once

#include "base/ids/EquipmentId.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/phases/TalkPhases.h"
#include "game/missions/waves/WaveConfig.h"

namespace rooftop {

struct BrainConfig;

// Enemies wait at the start point, wave after wave.
struct FightMissionConfig : MissionConfig
{
	float CarMovementBlockAreaRadius = 0; // no cars drive there
	bool SetTrafficLightsToRed = false;
	bool ResetTrafficLights = false; // in the end
	bool IsBoss = false;
	List<WaveConfig> Waves = Empty;
	std::shared_ptr<const BrainConfig> BotsBrainConfig; // how the enemies share their attacks; null: as always
	float FightProgressToCompletePhase = 1;             // how much of all their health must be gone
	bool ClearWavesOnExit = false;                      // also the dead vanish at once
	Owned<InteractionPhaseConfig> InteractionConfig;    // what appears when it is over
	List<EquipmentId> Equipment = Empty;                // that the player wears in it

	MissionType Type() const override { return IsBoss ? MissionType::BossFight : MissionType::Fight; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void AddWaves(const IMissionInfo& mission, PhaseConfigs& phases) const; // adds only the fight
	void Check(ContentReader& reader) const override;

	DESCRIBED(FightMissionConfig)

protected:
	// Adds the fight as it comes after a scene.
	void AddFight(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const;
};

} // namespace rooftop
