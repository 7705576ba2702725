#pragma once

#include "base/ids/SkillId.h"

#include <memory>

namespace rooftop {

class Skill;
struct SkillState;

// Makes the one object that stands for a skill that players buy; `ISkillsFactory` makes what units do in a fight. A skill that
// has one already gets the higher level.
class ISkillFactory
{
public:
	virtual ~ISkillFactory() = default;

	virtual std::shared_ptr<Skill> CreateNotObtained(SkillId skillId) = 0;
	virtual std::shared_ptr<Skill> Create(SkillId skillId, int level) = 0;
	virtual std::shared_ptr<Skill> Create(std::shared_ptr<SkillState> skillState) = 0;

	// Forgets the object, as the skill was taken away.
	virtual void Remove(SkillId skillId) = 0;
};

} // namespace rooftop
