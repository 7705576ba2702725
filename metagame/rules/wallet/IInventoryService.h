#pragma once

#include "base/ids/CharacterId.h"

namespace rooftop {

struct Cash;
struct CharacterParts;
struct HeroToken;
struct IResource;
struct Toxin;

// The player's wallet, for all who aren't rules themselves. What it hands out can be watched.
class IInventoryService
{
public:
	virtual ~IInventoryService() = default;

	virtual const Cash& GetCash() const = 0;
	virtual void AddCash(const Cash& cash) = 0;
	virtual const Toxin& GetToxin() const = 0;
	virtual void AddToxin(const Toxin& toxin) = 0;
	virtual const HeroToken& GetHeroTokens() const = 0;
	virtual const CharacterParts& GetCharacterParts(CharacterId characterId) const = 0;
	virtual void AddCharacterParts(const CharacterParts& characterParts) = 0;
	virtual int GetResourceAmount(const IResource& resourceIdentity) const = 0; // of the same kind
};

} // namespace rooftop
