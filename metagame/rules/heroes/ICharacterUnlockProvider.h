#pragma once

#include "base/ids/CharacterId.h"

#include <vector>

namespace rooftop {

class CharacterUnlock;
struct ICharacterUnlockItemInfo;

// The order in which heroes are unlocked with parts.
class ICharacterUnlockProvider
{
public:
	virtual ~ICharacterUnlockProvider() = default;

	virtual CharacterUnlock Get() const = 0;
	virtual ICharacterUnlockItemInfo& Get(CharacterId characterId) const = 0; // the saved one; changes stay
	virtual std::vector<CharacterId> GetCharactersForUnlock() const = 0;      // also those that the player has
};

} // namespace rooftop
