#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"

#include <memory>
#include <vector>

namespace rooftop {

class Character;

// The heroes of the game.
class ICharacterProvider
{
public:
	virtual ~ICharacterProvider() = default;

	// The hero, at level 0 if the player lacks it.
	virtual std::shared_ptr<Character> Get(CharacterId characterId) const = 0;

	// The hero to whom the gadget or skill belongs; null if the player lacks that hero.
	virtual std::shared_ptr<Character> Find(GadgetId gadgetId) const = 0;
	virtual std::shared_ptr<Character> Find(SkillId skillId) const = 0;
	virtual std::shared_ptr<Character> Find(CharacterSkinId characterSkinId) const = 0;

	virtual std::vector<std::shared_ptr<Character>> GetObtained() const = 0; // lent ones last
	virtual std::vector<std::shared_ptr<Character>> GetAll() const = 0;      // in roster order
};

} // namespace rooftop
