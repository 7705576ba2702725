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

	// The skills whose parents are obtained. Skills that are obtained themselves are among them.
	virtual std::vector<std::shared_ptr<Skill>> GetUnlockedSkills(OwnerId ownerId) const = 0;

	// True if all skills on the way to this one are obtained, but not the skill itself.
	virtual bool CanObtainSkill(OwnerId ownerId, SkillId skillId) const = 0;

	virtual std::vector<SkillSlot> GetRootSkills(OwnerId ownerId) const = 0;
	virtual std::vector<SkillSlot> GetChildSkills(OwnerId ownerId, SkillId skillId) const = 0;
};

} // namespace rooftop
