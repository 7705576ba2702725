#pragma once

#include "base/ids/SkillId.h"
#include "metagame/rules/skills/SkillSlot.h"

#include <vector>

namespace rooftop {

// The skills of an owner, a hero or a gadget: each opens the next ones.
template<class SkillOwnerId>
class ISkillTreeModelBase
{
public:
	using OwnerId = SkillOwnerId;

	virtual ~ISkillTreeModelBase() = default;

	virtual std::vector<std::shared_ptr<Skill>> GetAllSkills(OwnerId ownerId) const = 0;

	// And obtained ones.
	virtual std::vector<std::shared_ptr<Skill>> GetUnlockedSkills(OwnerId ownerId) const = 0;

	// All skills on the way are obtained.
	virtual bool CanObtainSkill(OwnerId ownerId, SkillId skillId) const = 0;

	virtual std::vector<SkillSlot> GetRootSkills(OwnerId ownerId) const = 0;
	virtual std::vector<SkillSlot> GetChildSkills(OwnerId ownerId, SkillId skillId) const = 0;
};

} // namespace rooftop
