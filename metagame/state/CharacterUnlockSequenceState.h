#pragma once

#include "base/Describe.h"
#include "metagame/info/ICharacterUnlockItemInfo.h"

namespace rooftop {

struct CharacterUnlockSequenceItemState : ICharacterUnlockItemInfo
{
	DESCRIBED(CharacterUnlockSequenceItemState)
};

// The order in which the player's heroes are unlocked.
struct CharacterUnlockSequenceState
{
	Text Id; // of the configured sequence that it was copied from
	List<Owned<CharacterUnlockSequenceItemState>> Sequence = Empty;

	DESCRIBED(CharacterUnlockSequenceState)
};

} // namespace rooftop
