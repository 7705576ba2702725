#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

namespace rooftop {

class IUnitCondition;
struct ActiveSkillModel;

// One blow, shot or charge of a series. Pairs go from the least to the most.
struct SkillsSeriesStepConfig
{
	Vector2 Delay;            // seconds that he stands there before it
	Vector2 UseSkillDistance; // metres between him and his target
	float UseSkillHeight = 1; // metres that the target may stand above or below him; shots go farther than blows
	std::shared_ptr<const ActiveSkillModel> Skill;
	bool DoNotWaitForSkillEnd = false; // before the next step

	DESCRIBED(SkillsSeriesStepConfig)
};

// What an enemy does with his turn, step by step.
struct SkillsSeriesConfig
{
	Owned<IUnitCondition> IsAvailable; // without one always; looked at when his weapon or his stage changes
	List<SkillsSeriesStepConfig> Skills = Empty;
	float SeriesCooldown = 0; // seconds; see `UseCustomAttackSeriesCooldown`

	DESCRIBED(SkillsSeriesConfig)
};

} // namespace rooftop
