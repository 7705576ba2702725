#pragma once

#include "base/container/Container.h"
#include "game/skills/SkillModel.h"

// For sources: tells beside the model's `DESCRIBE` which skill it makes. That gets its unit, this model, and the services that
// its constructor asks for.
//
//     DESCRIBE_DERIVED(UltimateSkillModel, ActiveSkillModel, Combo)
//     MAKES(UltimateSkillModel, UltimateSkill)
#define MAKES(Model, Skill) \
	auto Model::CreateSkill(IUnit& unit, Container& services) const -> decltype(CreateSkill(unit, services)) \
	{ \
		return services.Create<Skill>(unit, *this); \
	}
