#pragma once

#include "base/records/Describe.h"
#include "metagame/info/ICharacterUnlockItemInfo.h"

namespace rooftop {

struct CharacterUnlockSequenceItemState : ICharacterUnlockItemInfo
{
	DESCRIBED(CharacterUnlockSequenceItemState)
};

// The order in which heroes are unlocked: the next one is the first whom the player hasn't got.
struct CharacterUnlockSequenceState
{
	Text Id; // of the configured sequence
	List<Owned<CharacterUnlockSequenceItemState>> Sequence = Empty;

	DESCRIBED(CharacterUnlockSequenceState)
};

struct CharacterUnlockState
{
	// A copy that the game began with. Later changes of the configuration don't touch it.
	Owned<CharacterUnlockSequenceState> UnlockSequence = New;

	DESCRIBED(CharacterUnlockState)
};

} // namespace rooftop
