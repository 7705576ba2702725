#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"

#include <memory>
#include <vector>

namespace rooftop {

class Skill;

class ISkillProvider
{
public:
	virtual ~ISkillProvider() = default;

	virtual std::shared_ptr<Skill> Get(SkillId skillId) const = 0;  // at level 0 if the player lacks it

	// The skill; null if it was neither obtained nor asked for.
	virtual std::shared_ptr<Skill> Find(SkillId skillId) const = 0;

	// In authored order, lent ones too.
	virtual std::vector<std::shared_ptr<Skill>> GetAllObtainedSkills(GadgetId gadgetId) const = 0;
	virtual std::vector<std::shared_ptr<Skill>> GetAllObtainedSkills(CharacterId characterId) const = 0;
};

} // namespace rooftop
