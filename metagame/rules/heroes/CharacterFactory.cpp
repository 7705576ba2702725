/*
 * Builds hero objects, either around a record that exists or around a new one. A new hero also
 * brings its default skills and default skin to the player; a hero read from a record brings
 * nothing, since that would grant them again on each load.
 */
#include "metagame/rules/heroes/CharacterFactory.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/skills/ISkillSetProvider.h"
#include "metagame/rules/skills/SkillSet.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/state/CharacterState.h"

namespace rooftop {

std::shared_ptr<Character> CharacterFactory::Create(CharacterId characterId, int level)
{
	AssertUtils::NotEmpty(characterId, "characterId");
	auto state = std::make_shared<CharacterState>();
	state->Id = characterId;
	state->Level = level;
	// The other overload refuses an unknown hero, so this must come before anything is granted.
	// `state` is empty afterwards.
	std::shared_ptr<Character> hero = Create(std::move(state));

	SkillSet skills = _skillSet.Get();
	// Granted at any level, so a hero created at level 0 has its default skills as well.
	for (const SkillId& skillId : _configuration.GetDefaultSkills(characterId))
		skills.AddSkill(skillId);
	// Wearing and owning a skin are kept apart: the first is in the hero's record, the second in
	// the player's skin set. Both must be told.
	hero->SelectSkin(hero->DefaultSkin());
	_skinSet.Get().AddSkin(hero->DefaultSkin());
	return hero;
}

std::shared_ptr<Character> CharacterFactory::Create(std::shared_ptr<CharacterState> characterState)
{
	AssertUtils::NotNull(characterState, "characterState");
	AssertUtils::NotEmpty(characterState->Id, "Id");
	// A saved hero can be missing from the configuration. Throwing here keeps `Character` from
	// asking for the icons of an unknown id.
	if (!_configuration.IsExists(characterState->Id))
		throw InvalidOperationException(
			Format("The character with id {0} does not exists in game", characterState->Id));
	return std::make_shared<Character>(std::move(characterState), _gadgets, _configuration);
}

} // namespace rooftop
