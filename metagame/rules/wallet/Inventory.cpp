#include "metagame/rules/wallet/Inventory.h"

#include "base/AssertUtils.h"
#include "metagame/config/Lookup.h"
#include "metagame/state/InventoryState.h"

namespace rooftop {

Inventory::Inventory(std::shared_ptr<InventoryState> state) : _state(std::move(state))
{
	AssertUtils::NotNull(_state, "state");
}

Cash& Inventory::Cash() const { return *_state->Cash; }
Toxin& Inventory::Toxin() const { return *_state->Toxin; }
HeroToken& Inventory::HeroTokens() const { return *_state->HeroTokens; }
AdToken& Inventory::AdTokens() const { return *_state->AdTokens; }

const List<Owned<CharacterParts>>& Inventory::CharacterParts() const
{
	return _state->CharacterParts;
}

CharacterParts& Inventory::GetCharacterParts(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	auto& all = _state->CharacterParts;
	if (auto* parts = FindFirst(all, &rooftop::CharacterParts::CharacterId, characterId))
		return *parts;
	return *all.Add(Make<rooftop::CharacterParts>(characterId, 0));
}

void Inventory::AddCharacterParts(const rooftop::CharacterParts& characterParts) const
{
	GetCharacterParts(characterParts.CharacterId).Add(characterParts);
}

void Inventory::TakeCharacterParts(const rooftop::CharacterParts& characterParts) const
{
	GetCharacterParts(characterParts.CharacterId).Subtract(characterParts);
}

} // namespace rooftop
