#pragma once

#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/phases/DelayPhase.h"
#include "game/missions/phases/TalkPhases.h"
#include "game/missions/phases/TrafficPhases.h"
#include "game/missions/waves/SingleWavePhase.h"

namespace rooftop {

// A boss who has something to say, while they fight and when it is over.
struct DialogAndBossFightMissionConfig : MissionConfig, RoadBlock
{
	Owned<DialogWithEnemyPhaseConfig> DialogWithEnemy;  // the boss may wait for its signal to attack
	Owned<SingleWavePhaseConfig> Fight;
	Owned<DelayPhaseConfig> DelayAfterFight;
	Owned<AcceptDialogPhaseConfig> FinishMissionDialog; // somebody else comes when it is over

	MissionType Type() const override { return MissionType::BossFight; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(DialogAndBossFightMissionConfig)
};

} // namespace rooftop
