/*
 * Builds the unlock rules from the current game state at each call, so the answer reflects the
 * heroes owned at that moment. The sequence is read from the saved game, while the configuration
 * only tells which of its heroes still exist.
 */
#include "metagame/rules/heroes/CharacterUnlockProvider.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/CharacterUnlock.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/CharacterUnlockState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

CharacterUnlock CharacterUnlockProvider::Get() const
{
	GameState& state = _storage.Get();
	std::vector<CharacterId> owned;
	// Lent heroes are in another list and aren't read here, so a hero who is merely lent can still
	// be the next to unlock.
	for (const CharacterState& hero : Records(state.CharacterSet->Characters))
		owned.push_back(hero.Id);
	for (CharacterId hero : GetCharactersForUnlock())
		if (!_heroes.IsExists(hero))
			owned.push_back(hero); // a retired hero doesn't keep the others locked
	return CharacterUnlock(state.CharacterUnlock.Share(), std::move(owned));
}

ICharacterUnlockItemInfo& CharacterUnlockProvider::Get(CharacterId characterId) const
{
	const auto& sequence = _storage.Get().CharacterUnlock->UnlockSequence->Sequence;
	// Throws for a hero outside the sequence, where the search alone would give null.
	return Found<InvalidOperationException>(
		FindFirst(sequence, &CharacterUnlockSequenceItemState::CharacterId, characterId),
		"Can't find {0} for character id {1}", "CharacterUnlockSequenceItemState", characterId);
}

std::vector<CharacterId> CharacterUnlockProvider::GetCharactersForUnlock() const
{
	const auto& sequence = _storage.Get().CharacterUnlock->UnlockSequence->Sequence;
	std::vector<CharacterId> heroes;
	for (const ICharacterUnlockItemInfo& item : Records(sequence))
		heroes.push_back(item.CharacterId);
	return heroes;
}

} // namespace rooftop
