/*
 * Reads and fills the wallet of the stored game state. It asks the storage again on each call and
 * keeps no inventory in between, so a reference from a getter is best used at once.
 */
#pragma once

#include "metagame/rules/wallet/IInventoryService.h"

namespace rooftop {

class IGameStateStorage;
class IResourceModel;

class InventoryService final : public IInventoryService
{
public:
	InventoryService(IGameStateStorage& storage, IResourceModel& resources)
		: _storage(storage), _resources(resources) {}

	const Cash& GetCash() const override;
	void AddCash(const Cash& cash) override;
	const Toxin& GetToxin() const override;
	void AddToxin(const Toxin& toxin) override;
	const HeroToken& GetHeroTokens() const override;
	const CharacterParts& GetCharacterParts(CharacterId characterId) const override;
	void AddCharacterParts(const CharacterParts& characterParts) override;
	int GetResourceAmount(const IResource& resourceIdentity) const override;

private:
	// The one path for additions of every kind, so that none goes without its save.
	void Add(const IResource& resource);

	IGameStateStorage& _storage;
	IResourceModel& _resources;
};

} // namespace rooftop
