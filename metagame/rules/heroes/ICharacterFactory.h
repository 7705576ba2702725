#pragma once

#include "base/ids/CharacterId.h"

#include <memory>

namespace rooftop {

class Character;
struct CharacterState;

class ICharacterFactory
{
public:
	virtual ~ICharacterFactory() = default;

	// A hero with a record of its own. The player now has its default skills and its default skin.
	virtual std::shared_ptr<Character> CreateNotObtained(CharacterId characterId) = 0;
	virtual std::shared_ptr<Character> Create(CharacterId characterId, int level) = 0;

	virtual std::shared_ptr<Character> Create(std::shared_ptr<CharacterState> characterState) = 0;
};

} // namespace rooftop
