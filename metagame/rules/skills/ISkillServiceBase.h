#pragma once

#include "base/ids/SkillId.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/rules/skills/SkillSlot.h"

#include <optional>
#include <vector>

namespace rooftop {

// How the skills of heroes or of gadgets are obtained.
template<class SkillOwnerId>
class ISkillServiceBase
{
public:
	using OwnerId = SkillOwnerId;

	virtual ~ISkillServiceBase() = default;

	virtual bool IsObtained(SkillId skillId) const = 0;
	virtual bool CanObtain(SkillId skillId, bool isForFree) const = 0;
	virtual bool HasObtainedParentSkills(SkillId skillId) const = 0; // false once the skill itself is obtained

	// The mission after which the skill was offered is only told to analytics.
	virtual void Obtain(SkillId skillId, bool isForFree,
		std::optional<MissionFamily> missionFamilyCompleted = {}) = 0;

	virtual std::vector<SkillSlot> GetChildSkills(SkillId skillId) const = 0;
	virtual void RemoveAllTemporary() = 0;
	virtual std::vector<std::shared_ptr<Skill>> GetUnlockedSkills(OwnerId ownerId) const = 0;
	virtual std::vector<SkillSlot> GetRootSkills(OwnerId ownerId) const = 0;
};

} // namespace rooftop
