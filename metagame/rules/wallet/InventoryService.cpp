/*
 * Serves the wallet from the stored game state. Additions all pass through Add, which lets the
 * resource model change the amount and then saves. Lookups by hero or by kind wrap the state in a
 * short-lived Inventory.
 */
#include "metagame/rules/wallet/InventoryService.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/wallet/IResourceModel.h"
#include "metagame/rules/wallet/Inventory.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InventoryState.h"

namespace rooftop {

const Cash& InventoryService::GetCash() const { return *_storage.Get().Inventory->Cash; }
void InventoryService::AddCash(const Cash& cash) { Add(cash); }
const Toxin& InventoryService::GetToxin() const { return *_storage.Get().Inventory->Toxin; }
void InventoryService::AddToxin(const Toxin& toxin) { Add(toxin); }
const HeroToken& InventoryService::GetHeroTokens() const { return *_storage.Get().Inventory->HeroTokens; }

const CharacterParts& InventoryService::GetCharacterParts(CharacterId characterId) const
{
	// The Inventory is gone after this line, but the reference is to the entry in the state. A
	// hero without an entry gets one of 0, and no save follows.
	return Inventory(_storage.Get().Inventory.Share()).GetCharacterParts(characterId);
}

void InventoryService::AddCharacterParts(const CharacterParts& characterParts) { Add(characterParts); }

int InventoryService::GetResourceAmount(const IResource& resourceIdentity) const
{
	return _resources.GetResourceAmount(Inventory(_storage.Get().Inventory.Share()), resourceIdentity);
}

void InventoryService::Add(const IResource& resource)
{
	// If this throws, the save below isn't reached.
	_resources.AddResource(Inventory(_storage.Get().Inventory.Share()), resource);
	_storage.Save();
}

} // namespace rooftop
