/*
 * Finds heroes by their own id or by something that belongs to them. A gadget, skill or skin is
 * first turned into the id of its hero through the configuration, and then that hero is looked up
 * among the player's. `Get` differs from the `Find` methods in that it falls back to a hero that
 * isn't obtained.
 */
#include "metagame/rules/heroes/CharacterProvider.h"

#include "metagame/config/gadgets/IGadgetConfiguration.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/CharacterSet.h"
#include "metagame/rules/heroes/ICharacterSetFactory.h"
#include "metagame/state/GameState.h"

namespace rooftop {

std::shared_ptr<Character> CharacterProvider::Get(CharacterId characterId) const
{
	return Heroes().FindOrCreateNotObtainedCharacter(characterId);
}

std::shared_ptr<Character> CharacterProvider::Find(GadgetId gadgetId) const
{
	return Heroes().FindCharacter(_gadgets.GetCharacter(gadgetId));
}

std::shared_ptr<Character> CharacterProvider::Find(SkillId skillId) const
{
	// Not every skill has a hero as its owner. For one without, the result is null and the heroes
	// aren't searched.
	std::optional<CharacterId> owner = _skills.TryGetOwnerId(skillId);
	return owner ? Heroes().FindCharacter(*owner) : nullptr;
}

std::shared_ptr<Character> CharacterProvider::Find(CharacterSkinId characterSkinId) const
{
	return Heroes().FindCharacter(_skins.GetCharacter(characterSkinId));
}

std::vector<std::shared_ptr<Character>> CharacterProvider::GetObtained() const { return Heroes().Characters(); }

std::vector<std::shared_ptr<Character>> CharacterProvider::GetAll() const
{
	std::vector<std::shared_ptr<Character>> heroes;
	// Goes by the configured heroes and in their order, not by the player's. Since `Get` is used,
	// those that the player lacks are in the list too, as not obtained.
	for (CharacterId characterId : _heroes.GetAllCharacters())
		heroes.push_back(Get(characterId));
	return heroes;
}

CharacterSet CharacterProvider::Heroes() const
{
	// Built for each call around the record of the present game. A set kept in a field would go on
	// pointing at the old record after another game was created.
	return _characterSets.Create(_storage.Get().CharacterSet.Share());
}

} // namespace rooftop
