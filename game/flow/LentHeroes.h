#pragma once

namespace rooftop {

class ICharacterService;
class ICharacterSkillService;
class IHeroesSquadService;

// Heroes and skills that the player has for a mission only.
class LentHeroes
{
public:
	LentHeroes(ICharacterSkillService& skills, ICharacterService& characters, IHeroesSquadService& squad)
		: _skills(skills), _characters(characters), _squad(squad) {}

	void TakeBack();

private:
	ICharacterSkillService& _skills;
	ICharacterService& _characters;
	IHeroesSquadService& _squad;
};

} // namespace rooftop
