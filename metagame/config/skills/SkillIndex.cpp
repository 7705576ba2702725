/*
 * Builds and reads the maps behind the skill lookups. The constructor passes each skill set to
 * Add, which fills `_skills` and `_owners` side by side, and the Find methods only read them. A
 * repeated owner or visible skill ends the construction with an exception.
 */
#include "metagame/config/skills/SkillIndex.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"

namespace rooftop {

template<class OwnerId>
template<class Set>
SkillIndex<OwnerId>::SkillIndex(const List<Owned<Set>>& sets, OwnerId Set::*owner)
{
	for (const Set& set : Records(sets))
		Add(set.*owner, set.Skills);
}

template<class OwnerId>
void SkillIndex<OwnerId>::Add(OwnerId owner, const List<Owned<SkillConfig>>& skills)
{
	// Must come before `_owners[owner]`, which creates the entry and would make every owner look
	// like a duplicate.
	if (_owners.Contains(owner))
		throw DuplicateKeyException(Format("The configuration has two skill sets for {0}.", owner));
	OwnerSkills& ownerSkills = _owners[owner];
	for (const SkillConfig& skill : Records(skills))
	{
		// Skipped before the duplicate check, so a hidden skill may have the id of another one.
		if (skill.IsHidden)
			continue;
		// `_skills` spans all sets of this index, so two owners can't have the same skill either.
		if (_skills.Contains(skill.Id))
			throw DuplicateKeyException(Format("The configuration has two skills {0}.", skill.Id));
		_skills.Add(skill.Id, {&skill, owner});
		ownerSkills.All.Add(skill.Id);
		// An ultimate is in both lists: of skills 1 and 2, where 2 is the ultimate, All has 1 and
		// 2 and Ultimates has 2.
		if (skill.IsUltimate)
			ownerSkills.Ultimates.Add(skill.Id);
	}
}

template<class OwnerId>
const SkillConfig* SkillIndex<OwnerId>::FindSkillConfig(SkillId skillId) const
{
	const OwnedSkill* skill = _skills.Find(skillId);
	return skill ? skill->Config : nullptr;
}

template<class OwnerId>
const OwnerId* SkillIndex<OwnerId>::FindOwnerId(SkillId skillId) const
{
	const OwnedSkill* skill = _skills.Find(skillId);
	return skill ? &skill->Owner : nullptr;
}

template<class OwnerId>
const List<SkillId>* SkillIndex<OwnerId>::FindSkillIds(OwnerId ownerId) const
{
	const OwnerSkills* skills = _owners.Find(ownerId);
	return skills ? &skills->All : nullptr;
}

template<class OwnerId>
const List<SkillId>* SkillIndex<OwnerId>::FindUltimateSkillIds(OwnerId ownerId) const
{
	const OwnerSkills* skills = _owners.Find(ownerId);
	return skills ? &skills->Ultimates : nullptr;
}

template class SkillIndex<CharacterId>;
template class SkillIndex<GadgetId>;
// The constructor is a template itself, so instantiating the class doesn't cover it.
template SkillIndex<CharacterId>::SkillIndex(const List<Owned<CharacterSkillSetConfig>>&,
	CharacterId CharacterSkillSetConfig::*);
template SkillIndex<GadgetId>::SkillIndex(const List<Owned<GadgetSkillSetConfig>>&,
	GadgetId GadgetSkillSetConfig::*);

} // namespace rooftop
