#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/List.h"
#include "base/records/Owned.h"

namespace rooftop {

struct AdToken;
struct Cash;
struct CharacterParts;
struct HeroToken;
struct InventoryState;
struct Toxin;

// The wallet. It hands out the saved resources themselves, so whoever watches an amount sees it change.
class Inventory
{
public:
	explicit Inventory(std::shared_ptr<InventoryState> state);

	rooftop::Cash& Cash() const;
	rooftop::Toxin& Toxin() const;
	HeroToken& HeroTokens() const;
	AdToken& AdTokens() const;
	const List<Owned<rooftop::CharacterParts>>& CharacterParts() const;

	// The hero's entry, which is made on first use.
	rooftop::CharacterParts& GetCharacterParts(CharacterId characterId) const;
	void AddCharacterParts(const rooftop::CharacterParts& characterParts) const;
	void TakeCharacterParts(const rooftop::CharacterParts& characterParts) const; // may fall below zero

private:
	std::shared_ptr<InventoryState> _state;
};

} // namespace rooftop
