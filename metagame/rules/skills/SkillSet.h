#pragma once

#include "base/ids/SkillId.h"

#include <memory>

namespace rooftop {

class ISkillFactory;
class Skill;
struct EntityCache;
struct SkillSetState;

// The skills that the player has or that are lent for a mission, of all heroes and gadgets.
class SkillSet
{
public:
	SkillSet(std::shared_ptr<SkillSetState> state, ISkillFactory& factory, EntityCache& cache);

	// Null if the skill was neither obtained nor asked for. The saved lists are searched once for each skill.
	std::shared_ptr<Skill> FindSkill(SkillId skillId) const;
	std::shared_ptr<Skill> FindOrCreateNotObtainedSkill(SkillId skillId) const;
	bool HasSkill(SkillId skillId) const; // at level 1 or higher

	// True if the skill is new. One that is there already gets the higher level and, if it was lent, stays.
	bool AddSkill(SkillId skillId, int level = 1);

	bool AddTemporarySkill(SkillId skillId, int level = 1); // false if the player has the skill
	void RemoveAllTemporarySkills();

private:
	std::shared_ptr<SkillSetState> _state;
	ISkillFactory& _factory;
	EntityCache& _cache;
};

} // namespace rooftop
