/*
 * Turns configured unlock sequences into new state records. The default sequence is found by the
 * id stored in the set and built by the same method that serves any other id. The two differ in
 * how they treat an unknown id: one throws, the other returns null.
 */
#include "metagame/config/heroes/CharacterUnlockConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/CharacterUnlockSequenceSetConfig.h"
#include "metagame/state/CharacterUnlockState.h"

namespace rooftop {

Owned<CharacterUnlockSequenceState> CharacterUnlockConfiguration::GetDefaultUnlockSequence() const
{
	const Text& id = Need(_provider.Get().CharacterUnlockSequenceSet, "CharacterUnlockSequenceSet")
		.DefaultSequenceId;
	Owned<CharacterUnlockSequenceState> sequence = TryGetUnlockSequence(id);
	// The default id is part of the config, so a miss here is a configuration error and not a
	// normal result.
	if (!sequence)
		throw ConfigurationException(Format("Can't find default CharacterUnlockSequenceConfig with id {0}", id));
	return sequence;
}

// Null only says that no sequence has this id; the set itself must be there, as it is taken
// through Need.
Owned<CharacterUnlockSequenceState> CharacterUnlockConfiguration::TryGetUnlockSequence(const Text& id) const
{
	const auto& set = Need(_provider.Get().CharacterUnlockSequenceSet, "CharacterUnlockSequenceSet");
	const auto* config = FindSingle(set.Items, &CharacterUnlockSequenceConfig::Id, id);
	if (!config)
		return nullptr;

	auto sequence = Make<CharacterUnlockSequenceState>();
	sequence->Id = config->Id;
	// Adds one item state for each configured item, in the same order, since the order of the list
	// is the order of unlocking.
	for (const ICharacterUnlockItemInfo& item : Records(config->Sequence))
		sequence->Sequence.Add(Make<CharacterUnlockSequenceItemState>(item));
	return sequence;
}

} // namespace rooftop
