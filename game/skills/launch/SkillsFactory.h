/*
 * Makes a unit's skill managers and, in a separate call, fills them from its preset and, for a
 * player, from what he has obtained.
 */
#pragma once

#include "game/skills/ISkillsFactory.h"

namespace rooftop {

class ICharacterProvider;
class IConfigProviderService;
class ISkillProvider;
struct SkillsStorage;
struct UnitSkillsDecoder;

class SkillsFactory : public ISkillsFactory
{
public:
	SkillsFactory(const IConfigProviderService& configs, ICharacterProvider& characters, ISkillProvider& skills)
		: _configs(configs), _characters(characters), _skills(skills) {}

	UnitSkills Create(IUnit& unit, const UnitPreset& preset, Container& services) override;
	void Fill(IUnit& unit, const UnitPreset& preset) override;

private:
	const UnitSkillsDecoder& GetDecoder(const UnitPreset& preset) const;
	std::vector<const SkillsStorage*> GetObtainedSkills(const UnitPreset& preset) const;

	// All three are borrowed: whoever makes the factory has to keep them alive for as long as it
	// is used.
	const IConfigProviderService& _configs;
	ICharacterProvider& _characters;
	ISkillProvider& _skills;
};

} // namespace rooftop
