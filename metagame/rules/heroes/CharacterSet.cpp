/*
 * Answers which heroes the player has, and adds, lends and selects them, on one shared saved state
 * with an owned list, a lent list, the selected id and the previous one. Lookups pass through
 * Find, which skips heroes missing from the configuration, and EntityOf, which keeps one cached
 * Character per id. A hero new to the player is written to three places: a list, the health
 * records and the cache. Asking for the selected hero may change the state, since a selection
 * whose hero is gone is replaced first.
 */
#include "metagame/rules/heroes/CharacterSet.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterFactory.h"
#include "metagame/state/CharacterSetState.h"

namespace rooftop {

CharacterSet::CharacterSet(std::shared_ptr<CharacterSetState> state, ICharacterFactory& factory,
	const ICharacterConfiguration& configuration, EntityCache& cache)
	: _state(std::move(state)), _factory(factory), _configuration(configuration), _cache(cache)
{
	AssertUtils::NotNull(_state, "state");
}

std::vector<std::shared_ptr<Character>> CharacterSet::Characters() const
{
	std::vector<std::shared_ptr<Character>> heroes;
	// Owned heroes come first, so the fallback to the first entry in ReplaceSelectionIfGone picks
	// a lent hero only if no owned one counts.
	for (const List<Owned<CharacterState>>* list : {&_state->Characters, &_state->TemporaryCharacters})
		for (const Owned<CharacterState>& hero : *list)
			if (_configuration.IsExists(hero->Id))
				heroes.push_back(EntityOf(hero));
	return heroes;
}

std::shared_ptr<Character> CharacterSet::SelectedCharacter() const
{
	ReplaceSelectionIfGone();
	return FindCharacter(_state->SelectedCharacter);
}

std::shared_ptr<Character> CharacterSet::FindCharacter(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	std::shared_ptr<Character> owned = Find(_state->Characters, characterId);
	return owned ? owned : Find(_state->TemporaryCharacters, characterId);
}

std::shared_ptr<Character> CharacterSet::FindOrCreateNotObtainedCharacter(CharacterId characterId) const
{
	std::shared_ptr<Character> hero = FindCharacter(characterId);
	return hero ? hero : _factory.CreateNotObtained(characterId);
}

bool CharacterSet::HasNotTemporaryCharacter(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	return Find(_state->Characters, characterId) != nullptr;
}

bool CharacterSet::IsTemporaryCharacter(CharacterId characterId) const
{
	AssertUtils::NotEmpty(characterId, "characterId");
	return Find(_state->TemporaryCharacters, characterId) != nullptr;
}

void CharacterSet::SelectCharacter(CharacterId characterId)
{
	if (!CanSelectCharacter(characterId))
		throw InvalidOperationException(
			Format("The character with id {0} can't be selected now", characterId));
	if (_state->SelectedCharacter == characterId)
		return;
	// With A selected, choosing C stores A as previous. If A is gone, C fills both places, so that
	// the previous id doesn't name a missing hero.
	_state->PreviousSelectedCharacter =
		IsStillThere(_state->SelectedCharacter) ? _state->SelectedCharacter : characterId;
	_state->SelectedCharacter = characterId;
}

std::shared_ptr<Character> CharacterSet::AddCharacter(CharacterId characterId, int level)
{
	std::shared_ptr<Character> hero = FindCharacter(characterId);
	if (!hero)
	{
		hero = AddTo(_state->Characters, characterId, level);
		if (_state->Characters.Count() == 1)
			_state->SelectedCharacter = _state->PreviousSelectedCharacter = characterId;
		return hero;
	}
	// The level only rises: 5 stays 5 when 3 is offered and becomes 8 when 8 is offered.
	hero->State()->Level = std::max(hero->Level(), level);
	List<Owned<CharacterState>>& lent = _state->TemporaryCharacters;
	for (int i = 0; i < lent.Count(); ++i)
		if (lent[i]->Id == characterId)
		{
			// Moves the saved record itself instead of calling AddTo, which would add a second
			// health record for the same id.
			_state->Characters.Add(lent.TakeAt(i));
			break;
		}
	return hero;
}

bool CharacterSet::AddTemporaryCharacter(CharacterId characterId, int level)
{
	if (HasCharacter(characterId))
		return false;
	AddTo(_state->TemporaryCharacters, characterId, level);
	return true;
}

void CharacterSet::RemoveAllTemporaryCharacters()
{
	if (_state->TemporaryCharacters.IsEmpty())
		return;
	// The ids to match come from the lent list, so the health records must go before it is
	// cleared.
	for (const Owned<CharacterState>& hero : _state->TemporaryCharacters)
		_state->CharacterHealthSet.RemoveAll(
			[&](const Owned<CharacterHealthState>& health) { return health->Id == hero->Id; });
	_state->TemporaryCharacters.Clear();
	// Must follow the clearing: until then a selected lent hero still counts as present.
	ReplaceSelectionIfGone();
}

std::shared_ptr<Character> CharacterSet::Find(const List<Owned<CharacterState>>& heroes,
	CharacterId characterId) const
{
	for (const Owned<CharacterState>& hero : heroes)
		if (hero->Id == characterId && _configuration.IsExists(characterId))
			return EntityOf(hero);
	return nullptr;
}

std::shared_ptr<Character> CharacterSet::EntityOf(const Owned<CharacterState>& hero) const
{
	// A reference to the cache slot, so the assignment below also fills the cache.
	std::shared_ptr<Character>& known = _cache.Characters[hero->Id];
	if (!known)
		known = _factory.Create(hero.Share());
	return known;
}

std::shared_ptr<Character> CharacterSet::AddTo(List<Owned<CharacterState>>& heroes, CharacterId characterId,
	int level)
{
	std::shared_ptr<Character> hero = _factory.Create(characterId, level);
	heroes.Add(Owned<CharacterState>(hero->State()));
	_state->CharacterHealthSet.Add(Make<CharacterHealthState>(characterId, 1.0f));
	// Overwrites the slot, because it may still hold the Character of an earlier lending, whose
	// record has been removed.
	return _cache.Characters[characterId] = hero;
}

bool CharacterSet::IsStillThere(CharacterId selected) const
{
	// The empty check must come first, as HasCharacter asserts that the id isn't empty.
	return !selected.IsMissingOrEmpty() && HasCharacter(selected);
}

// Tries the previous hero, then the first of Characters, and throws if there is none. It can be
// const because it writes through the state pointer.
void CharacterSet::ReplaceSelectionIfGone() const
{
	if (IsStillThere(_state->SelectedCharacter))
		return;
	CharacterId next = _state->PreviousSelectedCharacter;
	if (!IsStillThere(next))
	{
		std::vector<std::shared_ptr<Character>> heroes = Characters();
		if (heroes.empty())
			throw InvalidOperationException("The player has no hero to select");
		next = heroes[0]->Id();
	}
	_state->SelectedCharacter = _state->PreviousSelectedCharacter = next;
}

} // namespace rooftop
