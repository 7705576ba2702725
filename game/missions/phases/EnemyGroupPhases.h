#pragma once

#include "game/enemies/EnemyGroupId.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/MissionEnvironmentId.h"

namespace rooftop {

// Switches something for the enemies of a group that are there by now, such as during a cutscene.
struct EnemyGroupPhaseConfig : IPhaseConfig
{
	bool IsEnabled = false;
	rooftop::EnemyGroupId EnemyGroupId;

	DESCRIBED(EnemyGroupPhaseConfig)
};

// Whether the passive skills of their presets and weapons work.
struct SetEnemyPassiveSkillEnablePhaseConfig : EnemyGroupPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEnemyPassiveSkillEnablePhaseConfig)
};

// Whether the large health bars of strong enemies are seen.
struct SetEliteUnitsHealthBarEnablePhaseConfig : EnemyGroupPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEliteUnitsHealthBarEnablePhaseConfig)
};

// Whether the enemies think.
struct SetEnemyAIEnablePhaseConfig : EnemyGroupPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEnemyAIEnablePhaseConfig)
};

// Whether the enemies are there at all.
struct SetEnemyEnablePhaseConfig : EnemyGroupPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEnemyEnablePhaseConfig)
};

// Adds one of these phases for all enemies of a mission.
template<class Config>
void AddEnemyPhase(const IMissionInfo& mission, bool isEnabled, PhaseConfigs& phases)
{
	auto& enemies = AddPhase<Config>(phases);
	enemies.IsEnabled = isEnabled;
	enemies.EnemyGroupId = mission.MissionEnvironmentId().EnemyGroup();
}

} // namespace rooftop
