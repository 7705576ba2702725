/*
 * Keeps one Skill object for each id in the entity cache. Both Create overloads end in the one
 * that takes a state, which either raises the level of the known skill or makes and caches a new
 * one. After Remove, the next Create makes a new object.
 */
#include "metagame/rules/skills/SkillFactory.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/state/SkillState.h"

namespace rooftop {

std::shared_ptr<Skill> SkillFactory::Create(SkillId skillId, int level)
{
	AssertUtils::NotEmpty(skillId, "skillId");
	return Create(std::make_shared<SkillState>(skillId, level));
}

std::shared_ptr<Skill> SkillFactory::Create(std::shared_ptr<SkillState> skillState)
{
	AssertUtils::NotNull(skillState, "skillState");
	AssertUtils::NotEmpty(skillState->Id, "Id");
	auto known = _cache.Skills.find(skillState->Id);
	// An entry with a null pointer counts as unknown and is overwritten below.
	if (known != _cache.Skills.end() && known->second)
	{
		int& level = known->second->State()->Level;
		// The level can't fall here: 3 against 1 stays 3, 3 against 4 becomes 4. The known object
		// keeps its own state, and the one passed in is not stored.
		level = std::max(level, skillState->Level);
		return known->second;
	}
	// Copied because the state is moved away below.
	SkillId skillId = skillState->Id;
	// Throws for an id in neither configuration, before the cache gets an entry for it.
	const ISkillConfigurationBase& configuration = ConfigurationOf(skillId);
	return _cache.Skills[skillId] = std::make_shared<Skill>(std::move(skillState), configuration);
}

void SkillFactory::Remove(SkillId skillId)
{
	AssertUtils::NotEmpty(skillId, "skillId");
	_cache.Skills.erase(skillId);
	// Skills are the nodes of trees, so cached trees could still hold the forgotten object. Both
	// caches go, whichever kind of owner the skill has.
	_cache.CharacterSkillTrees.clear();
	_cache.GadgetSkillTrees.clear();
}

const ISkillConfigurationBase& SkillFactory::ConfigurationOf(SkillId skillId) const
{
	if (_characterSkills.IsExists(skillId))
		return _characterSkills;
	if (_gadgetSkills.IsExists(skillId))
		return _gadgetSkills;
	throw InvalidOperationException(Format("The skill with id {0} does not exists in game", skillId));
}

} // namespace rooftop
