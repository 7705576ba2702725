#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/List.h"

#include <memory>
#include <vector>

namespace rooftop {

class Character;
class ICharacterConfiguration;
class ICharacterFactory;
struct CharacterSetState;
struct CharacterState;
struct EntityCache;

// The heroes that the player has or that are lent for a mission, and which of them is played. Heroes that are
// no longer configured, or hidden, stay saved but don't count: the player lacks them.
class CharacterSet
{
public:
	CharacterSet(std::shared_ptr<CharacterSetState> state, ICharacterFactory& factory,
		const ICharacterConfiguration& configuration, EntityCache& cache);

	std::vector<std::shared_ptr<Character>> Characters() const; // lent ones last
	std::shared_ptr<Character> SelectedCharacter() const;       // another one if the selected hero is gone

	// Null if the player lacks the hero.
	std::shared_ptr<Character> FindCharacter(CharacterId characterId) const;
	std::shared_ptr<Character> FindOrCreateNotObtainedCharacter(CharacterId characterId) const;
	bool HasCharacter(CharacterId characterId) const { return FindCharacter(characterId) != nullptr; }
	bool HasNotTemporaryCharacter(CharacterId characterId) const;
	bool IsTemporaryCharacter(CharacterId characterId) const;

	bool CanSelectCharacter(CharacterId characterId) const { return HasCharacter(characterId); }
	void SelectCharacter(CharacterId characterId);

	// A hero that is there already gets the higher level; one that was lent stays. The first one is selected.
	std::shared_ptr<Character> AddCharacter(CharacterId characterId, int level = 1);

	bool AddTemporaryCharacter(CharacterId characterId, int level = 1); // false if the player has the hero
	void RemoveAllTemporaryCharacters();

private:
	std::shared_ptr<Character> Find(const List<Owned<CharacterState>>& heroes, CharacterId characterId) const;
	std::shared_ptr<Character> EntityOf(const Owned<CharacterState>& hero) const;
	std::shared_ptr<Character> AddTo(List<Owned<CharacterState>>& heroes, CharacterId characterId, int level);
	bool IsStillThere(CharacterId selected) const;
	void ReplaceSelectionIfGone() const;

	std::shared_ptr<CharacterSetState> _state;
	ICharacterFactory& _factory;
	const ICharacterConfiguration& _configuration;
	EntityCache& _cache;
};

} // namespace rooftop
