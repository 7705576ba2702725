/*
 * Changes the stats of the unit's active skills while this skill is on. Enabling covers the skills
 * that are there and listens for new ones; disabling restores all that are there then.
 */
#include "game/skills/passive/SetSkillStatsPassiveSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(SetSkillStatsPassiveSkillModel, PassiveSkillModel, ModifiedSkill, ApplyToAllSkills, Operations)
MAKES(SetSkillStatsPassiveSkillModel, SetSkillStatsPassiveSkill)

void SetSkillStatsPassiveSkill::EnableOnUnit()
{
	IActiveSkillsManager& skills = Unit().CombatManager().ActiveSkills();
	Hear(skills.OnAddSkill().Subscribe([this](IActiveSkill& skill) { Modify(skill); }));
	Hear(skills.OnRemoveSkill().Subscribe([this](IActiveSkill& skill) { Restore(skill); }));
	for (const auto& skill : skills.AllSkills())
		Modify(*skill);
}

void SetSkillStatsPassiveSkill::DisableOnUnit()
{
	for (const auto& skill : Unit().CombatManager().ActiveSkills().AllSkills())
		Restore(*skill);
}

void SetSkillStatsPassiveSkill::Modify(IActiveSkill& skill) const
{
	// With neither the flag nor a ModifiedSkill, no skill is changed.
	if (_model.ApplyToAllSkills || (_model.ModifiedSkill && _model.ModifiedSkill->Key == skill.Key()))
		_stats.AddTo(skill.StatsStorage());
}

// Doesn't check the key as Modify does, so it also runs for skills that never got the changes.
void SetSkillStatsPassiveSkill::Restore(IActiveSkill& skill) const { _stats.RemoveFrom(skill.StatsStorage()); }

} // namespace rooftop
