#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

namespace rooftop {

class IUnitCondition;
struct ActiveSkillModel;

// One blow, shot or charge of a series. Pairs go from the least to the most.
struct SkillsSeriesStepConfig
{
	Vector2 Delay;            // seconds that the enemy stands still before this step
	Vector2 UseSkillDistance; // metres between him and his target, however high either stands
	std::shared_ptr<const ActiveSkillModel> Skill;
	bool DoNotWaitForSkillEnd = false; // if true, the next step begins at once

	DESCRIBED(SkillsSeriesStepConfig)
};

// What an enemy does with his turn, step by step.
struct SkillsSeriesConfig
{
	Owned<IUnitCondition> IsAvailable; // without one, always; checked when the enemy's weapon or stage changes
	List<SkillsSeriesStepConfig> Skills = Empty;
	float SeriesCooldown = 0; // seconds; see `UseCustomAttackSeriesCooldown`

	DESCRIBED(SkillsSeriesConfig)
};

} // namespace rooftop
