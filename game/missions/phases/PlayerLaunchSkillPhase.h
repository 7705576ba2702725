#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

struct ActiveSkillModel;

// The player uses a skill, even one that he doesn't have. The mission doesn't wait for its end.
struct PlayerLaunchSkillPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const ActiveSkillModel> Skill;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(PlayerLaunchSkillPhaseConfig)
};

} // namespace rooftop
