/*
 * Declares the one place where heroes get their dependencies. The configuration and the gadget
 * factory are handed on to the heroes, while the skin and skill sets are used only for what a new
 * hero grants.
 */
#pragma once

#include "metagame/rules/heroes/ICharacterFactory.h"

namespace rooftop {

class ICharacterConfiguration;
class ICharacterSkinSetProvider;
class IGadgetFactory;
class ISkillSetProvider;

class CharacterFactory final : public ICharacterFactory
{
public:
	CharacterFactory(IGadgetFactory& gadgets, const ICharacterConfiguration& configuration,
		const ICharacterSkinSetProvider& skinSet, const ISkillSetProvider& skillSet)
		: _gadgets(gadgets), _configuration(configuration), _skinSet(skinSet), _skillSet(skillSet) {}

	// Level 0 is what `Character::IsObtained` takes as not obtained. The call still goes through
	// the full creation, with its grants.
	std::shared_ptr<Character> CreateNotObtained(CharacterId id) override { return Create(id, 0); }
	std::shared_ptr<Character> Create(CharacterId characterId, int level) override;
	std::shared_ptr<Character> Create(std::shared_ptr<CharacterState> characterState) override;

private:
	// Heroes keep references to this and to the configuration, so both must outlive every hero
	// made here, not just the factory.
	IGadgetFactory& _gadgets;
	const ICharacterConfiguration& _configuration;
	const ICharacterSkinSetProvider& _skinSet;
	const ISkillSetProvider& _skillSet;
};

} // namespace rooftop
