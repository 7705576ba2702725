/*
 * Finds the saved resource that belongs to a given kind, so that callers change the wallet's own
 * amounts. Character parts are looked up by hero, the other kinds by matching.
 */
#include "metagame/rules/wallet/Inventory.h"

#include "base/AssertUtils.h"
#include "metagame/config/Lookup.h"
#include "metagame/state/InventoryState.h"

namespace rooftop {

Inventory::Inventory(std::shared_ptr<InventoryState> state) : _state(std::move(state))
{
	// The member is checked, since the parameter is empty after the move.
	AssertUtils::NotNull(_state, "state");
}

Resource* Inventory::FindResource(const IResource& resourceIdentity) const
{
	// Parts go first because they are kept per hero; even a mere lookup can add an entry of 0.
	if (auto* parts = dynamic_cast<const CharacterParts*>(&resourceIdentity))
		return &GetCharacterParts(parts->CharacterId);
	// The list names its type because the four pointers are of different classes.
	for (Resource* resource : std::initializer_list<Resource*>{_state->Cash.Get(), _state->HeroTokens.Get(),
			_state->AdTokens.Get(), _state->Toxin.Get()})
		if (resource->IsMatch(resourceIdentity))
			return resource;
	return nullptr;
}

CharacterParts& Inventory::GetCharacterParts(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	if (auto* parts = FindFirst(_state->CharacterParts, &CharacterParts::CharacterId, characterId))
		return *parts;
	return *_state->CharacterParts.Add(Make<CharacterParts>(characterId, 0));
}

} // namespace rooftop
