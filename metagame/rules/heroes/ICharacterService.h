#pragma once

#include "base/ids/CharacterId.h"

#include <memory>

namespace rooftop {

class Character;
struct CharacterParts;
struct IPrice;

// Which hero is played, and how heroes are unlocked: `CharacterUnlock.h` tells when. Rewards, offers and skins may
// bring heroes, too.
class ICharacterService
{
public:
	virtual ~ICharacterService() = default;

	virtual bool CanSelect(CharacterId characterId) const = 0;
	virtual void Select(CharacterId characterId) = 0;
	virtual std::shared_ptr<Character> GetSelected() const = 0;

	// Whether the next hero of the unlock sequence can be had for as many of its parts as it requires.
	virtual bool CanUnlockNext() const = 0;
	virtual bool CanUnlock(const IPrice& unlockPrice) const = 0;
	virtual void UnlockNext() = 0;
	virtual void Unlock(CharacterId characterId, const IPrice& unlockPrice) = 0;
	virtual void ApplyUnlockBoost(const CharacterParts& characterParts) = 0; // for a watched ad

	// Heroes that are lent for a mission.
	virtual bool IsTemporaryCharacter(CharacterId characterId) const = 0;
	virtual void RemoveAllTemporary() = 0;
};

} // namespace rooftop
