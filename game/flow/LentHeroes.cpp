/*
 * Takes back what was lent by asking three services in turn to drop their temporary entries:
 * skills, then characters, then the squad.
 */
#include "game/flow/LentHeroes.h"

#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/skills/ICharacterSkillService.h"

namespace rooftop {

void LentHeroes::TakeBack()
{
	_skills.RemoveAllTemporary();
	_characters.RemoveAllTemporary();
	_squad.RemoveAllTemporary();
}

} // namespace rooftop
