/*
 * Finds and changes the player's skills in two saved lists, one for skills that stay and one for
 * lent ones. Lookups ask the shared cache first, then the lists. Additions get their state from
 * the factory, and this class decides which list holds it.
 */
#include "metagame/rules/skills/SkillSet.h"

#include "base/AssertUtils.h"
#include "metagame/config/Lookup.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/skills/ISkillFactory.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/state/SkillSetState.h"

namespace rooftop {

SkillSet::SkillSet(std::shared_ptr<SkillSetState> state, ISkillFactory& factory, EntityCache& cache)
	: _state(std::move(state)), _factory(factory), _cache(cache)
{
	AssertUtils::NotNull(_state, "state");
}

std::shared_ptr<Skill> SkillSet::FindSkill(SkillId skillId) const
{
	AssertUtils::NotEmpty(skillId, "skillId");
	// A cached null is an answer too: the skill was looked for before and is missing.
	auto known = _cache.Skills.find(skillId);
	if (known != _cache.Skills.end())
		return known->second;
	for (const List<Owned<SkillState>>* skills : {&_state->Skills, &_state->TemporarySkills})
		for (const Owned<SkillState>& skill : *skills)
			if (skill->Id == skillId)
				return _factory.Create(skill.Share());
	// Remembers the miss, so the next lookup skips both lists. The skill is found later only if
	// its cache entry is replaced, which this class leaves to others.
	return _cache.Skills[skillId] = nullptr;
}

std::shared_ptr<Skill> SkillSet::FindOrCreateNotObtainedSkill(SkillId skillId) const
{
	std::shared_ptr<Skill> skill = FindSkill(skillId);
	return skill ? skill : _factory.CreateNotObtained(skillId);
}

bool SkillSet::HasSkill(SkillId skillId) const
{
	std::shared_ptr<Skill> skill = FindSkill(skillId);
	return skill && skill->IsObtained();
}

bool SkillSet::AddSkill(SkillId skillId, int level)
{
	// Must be asked before the factory runs, which may change what the lookup finds.
	bool hadSkill = HasSkill(skillId);
	std::shared_ptr<SkillState> state = _factory.Create(skillId, level)->State();
	if (!hadSkill)
	{
		_state->Skills.Add(Owned<SkillState>(state));
		return true;
	}
	List<Owned<SkillState>>& lent = _state->TemporarySkills;
	// Compares addresses, not ids: the entry moves only if the factory returned the very state
	// that is lent. Without the move, the next removal of temporary skills would take it away.
	for (int i = 0; i < lent.Count(); ++i)
		if (lent[i].Get() == state.get())
		{
			_state->Skills.Add(lent.TakeAt(i));
			break;
		}
	return false;
}

bool SkillSet::AddTemporarySkill(SkillId skillId, int level)
{
	if (HasSkill(skillId))
		return false;
	_state->TemporarySkills.Add(Owned<SkillState>(_factory.Create(skillId, level)->State()));
	return true;
}

void SkillSet::RemoveAllTemporarySkills()
{
	// The ids are read from the list, so it can be cleared only after the factory has dropped them
	// all.
	for (const Owned<SkillState>& skill : _state->TemporarySkills)
		_factory.Remove(skill->Id);
	_state->TemporarySkills.Clear();
}

} // namespace rooftop
