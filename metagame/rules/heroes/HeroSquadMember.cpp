/*
 * Answers the two questions about a squad member that depend on outside state, asking the hero
 * service and the skill set on each call, so the answers follow later changes.
 */
#include "metagame/rules/heroes/HeroSquadMember.h"

#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/skills/ISkillSetProvider.h"
#include "metagame/rules/skills/SkillSet.h"

#include <algorithm>

namespace rooftop {

bool HeroSquadMember::IsSelected() const { return _heroes.GetSelected()->Id() == _characterId; }

bool HeroSquadMember::HasUltimate() const
{
	SkillSet skills = _skillSet.Get();
	// One ultimate in the skill set is enough; a hero without configured ultimates gives false.
	return std::ranges::any_of(_skills.GetAllUltimates(_characterId),
		[&](const SkillId& ultimate) { return skills.HasSkill(ultimate); });
}

} // namespace rooftop
