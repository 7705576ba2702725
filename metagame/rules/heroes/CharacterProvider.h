/*
 * Offers heroes to the rest of the rules without letting them handle the set of heroes itself. The
 * lookups need a game in the storage, and results are shared pointers to heroes, so a change made
 * through one reaches the hero's record.
 */
#pragma once

#include "metagame/rules/heroes/ICharacterProvider.h"

namespace rooftop {

// A declaration is enough, even though `Heroes` returns this by value; only the source file that
// calls it needs the full type.
class CharacterSet;
class ICharacterConfiguration;
class ICharacterSetFactory;
class ICharacterSkillConfiguration;
class ICharacterSkinConfiguration;
class IGadgetConfiguration;
class IGameStateStorage;

class CharacterProvider final : public ICharacterProvider
{
public:
	CharacterProvider(IGameStateStorage& storage, ICharacterSetFactory& characterSets,
		const ICharacterConfiguration& heroes, const IGadgetConfiguration& gadgets,
		const ICharacterSkillConfiguration& skills, const ICharacterSkinConfiguration& skins)
		: _storage(storage), _characterSets(characterSets), _heroes(heroes), _gadgets(gadgets), _skills(skills),
		  _skins(skins) {}

	std::shared_ptr<Character> Get(CharacterId characterId) const override;
	// The `Find` overloads differ only in the type of the id, so a caller must pass the typed id
	// and not a plain value.
	std::shared_ptr<Character> Find(GadgetId gadgetId) const override;
	std::shared_ptr<Character> Find(SkillId skillId) const override;
	std::shared_ptr<Character> Find(CharacterSkinId characterSkinId) const override;
	std::vector<std::shared_ptr<Character>> GetObtained() const override;
	std::vector<std::shared_ptr<Character>> GetAll() const override;

private:
	// Throws or fails as the storage does when no game is there yet.
	CharacterSet Heroes() const;

	IGameStateStorage& _storage;
	ICharacterSetFactory& _characterSets;
	// The configured heroes, known without a game. Those of the player come from `Heroes()`.
	const ICharacterConfiguration& _heroes;
	const IGadgetConfiguration& _gadgets;
	const ICharacterSkillConfiguration& _skills;
	const ICharacterSkinConfiguration& _skins;
};

} // namespace rooftop
