/*
 * Declares access to the unlock rules and the saved sequence behind them.
 */
#pragma once

#include "metagame/rules/heroes/ICharacterUnlockProvider.h"

namespace rooftop {

class ICharacterConfiguration;
class IGameStateStorage;

class CharacterUnlockProvider final : public ICharacterUnlockProvider
{
public:
	CharacterUnlockProvider(IGameStateStorage& storage, const ICharacterConfiguration& heroes)
		: _storage(storage), _heroes(heroes) {}

	CharacterUnlock Get() const override;
	// Refers to the item inside the saved sequence, not to a copy, so it is valid only as long as
	// that item.
	ICharacterUnlockItemInfo& Get(CharacterId characterId) const override;
	std::vector<CharacterId> GetCharactersForUnlock() const override;

private:
	IGameStateStorage& _storage;
	const ICharacterConfiguration& _heroes;
};

} // namespace rooftop
