/*
 * Declares the operations on the player's heroes that change the game, along with the checks that
 * go before them. The checks only read, so a screen can ask them as often as it likes. The service
 * keeps no heroes itself and reaches them through the storage on each call.
 */
#pragma once

#include "metagame/rules/heroes/ICharacterService.h"

namespace rooftop {

class CharacterSet;
class ICharacterConfiguration;
class ICharacterSetFactory;
class ICharacterUnlockProvider;
class IContentService;
class IGameStateStorage;
class IPriceModel;
class IResourceModel;

class CharacterService final : public ICharacterService
{
public:
	CharacterService(IGameStateStorage& storage, ICharacterSetFactory& characterSets,
		const ICharacterConfiguration& configuration, const ICharacterUnlockProvider& unlocks,
		IPriceModel& prices, IResourceModel& resources, IContentService& contents)
		: _storage(storage), _characterSets(characterSets), _configuration(configuration), _unlocks(unlocks),
		  _prices(prices), _resources(resources), _contents(contents) {}

	bool CanSelect(CharacterId characterId) const override;
	void Select(CharacterId characterId) override;
	std::shared_ptr<Character> GetSelected() const override;

	bool CanUnlockNext() const override;
	// Looks at the price alone. Whether there is a hero to unlock is checked by `CanUnlockNext`.
	bool CanUnlock(const IPrice& unlockPrice) const override;
	void UnlockNext() override;
	// Takes any hero and price, also out of the unlock order, and `UnlockNext` ends here too. It
	// doesn't call `CanUnlock` first.
	void Unlock(CharacterId characterId, const IPrice& unlockPrice) override;
	void ApplyUnlockBoost(const CharacterParts& characterParts) override;

	bool IsTemporaryCharacter(CharacterId characterId) const override;
	void RemoveAllTemporary() override;

private:
	// The set shares the record of the stored game, so a change made through this short-lived
	// object stays.
	CharacterSet Heroes() const;

	IGameStateStorage& _storage;
	ICharacterSetFactory& _characterSets;
	const ICharacterConfiguration& _configuration;
	// Asked again for each operation, so the next hero is the one that follows from the game as it
	// is then.
	const ICharacterUnlockProvider& _unlocks;
	IPriceModel& _prices;
	IResourceModel& _resources;
	IContentService& _contents;
};

} // namespace rooftop
