#pragma once

#include "game/enemies/EnemyGroupId.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/MissionEnvironmentId.h"

namespace rooftop {

// Something about those of a group who are there by now, such as while a cutscene is played.
struct EnemyGroupPhaseConfig : IPhaseConfig
{
	bool IsEnabled = false;
	rooftop::EnemyGroupId EnemyGroupId;

	DESCRIBED(EnemyGroupPhaseConfig)
};

// Whether what they have by their preset and their weapons works.
struct SetEnemyPassiveSkillEnablePhaseConfig : EnemyGroupPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEnemyPassiveSkillEnablePhaseConfig)
};

// Whether the large bars of the strong ones are seen.
struct SetEliteUnitsHealthBarEnablePhaseConfig : EnemyGroupPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEliteUnitsHealthBarEnablePhaseConfig)
};

// Whether they think.
struct SetEnemyAIEnablePhaseConfig : EnemyGroupPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEnemyAIEnablePhaseConfig)
};

// Whether they are there at all.
struct SetEnemyEnablePhaseConfig : EnemyGroupPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEnemyEnablePhaseConfig)
};

// One of these about all enemies of a mission.
template<class Config>
void AddEnemyPhase(const IMissionInfo& mission, bool isEnabled, PhaseConfigs& phases)
{
	auto& enemies = AddPhase<Config>(phases);
	enemies.IsEnabled = isEnabled;
	enemies.EnemyGroupId = mission.MissionEnvironmentId().EnemyGroup();
}

} // namespace rooftop
