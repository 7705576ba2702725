/*
 * Holds one hero's health and skill energy for the run, next to references for looking up
 * selection and skills.
 */
#pragma once

#include "metagame/rules/heroes/IHeroSquadMember.h"

namespace rooftop {

class ICharacterService;
class ICharacterSkillConfiguration;
class ISkillSetProvider;

class HeroSquadMember final : public IHeroSquadMember
{
public:
	HeroSquadMember(rooftop::CharacterId characterId, const ICharacterService& heroes,
		const ISkillSetProvider& skillSet, const ICharacterSkillConfiguration& skills)
		: _characterId(characterId), _heroes(heroes), _skillSet(skillSet), _skills(skills) {}

	bool IsSelected() const override;
	bool HasUltimate() const override;
	// The method hides the type of the same name within the class, hence the qualified
	// `rooftop::CharacterId`.
	rooftop::CharacterId CharacterId() const override { return _characterId; }
	Property<float>& HealthNormalized() override { return _healthNormalized; }
	Property<int>& SkillEnergy() override { return _skillEnergy; }

private:
	rooftop::CharacterId _characterId;
	const ICharacterService& _heroes;
	const ISkillSetProvider& _skillSet;
	const ICharacterSkillConfiguration& _skills;
	// Starts full, so recreating a member also heals him; 0 or less counts as dead.
	Property<float> _healthNormalized = 1;
	Property<int> _skillEnergy;
};

} // namespace rooftop
