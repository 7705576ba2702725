#pragma once

#include "base/ids/CharacterId.h"

#include <memory>

namespace rooftop {

struct CharacterParts;
struct IResource;
struct InventoryState;
struct Resource;

// The wallet. It hands out the saved resources themselves, so whoever watches an amount sees it change.
class Inventory
{
public:
	explicit Inventory(std::shared_ptr<InventoryState> state);

	// Null for a kind that no wallet holds.
	Resource* FindResource(const IResource& resourceIdentity) const;

	// The hero's entry, which is made on first use.
	CharacterParts& GetCharacterParts(CharacterId characterId) const;

private:
	std::shared_ptr<InventoryState> _state;
};

} // namespace rooftop
