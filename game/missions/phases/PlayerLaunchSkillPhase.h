#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

struct ActiveSkillModel;

// The player uses a skill, also one that he lacked. Nobody waits for it.
struct PlayerLaunchSkillPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const ActiveSkillModel> Skill;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(PlayerLaunchSkillPhaseConfig)
};

} // namespace rooftop
