#pragma once

#include "base/records/Describe.h"
#include "metagame/info/ICharacterUnlockItemInfo.h"

namespace rooftop {

struct CharacterUnlockSequenceItemConfig : ICharacterUnlockItemInfo
{
	DESCRIBED(CharacterUnlockSequenceItemConfig)
};

// An order in which heroes are unlocked.
struct CharacterUnlockSequenceConfig
{
	Text Id;
	List<Owned<CharacterUnlockSequenceItemConfig>> Sequence;

	DESCRIBED(CharacterUnlockSequenceConfig)
};

struct CharacterUnlockSequenceSetConfig
{
	List<Owned<CharacterUnlockSequenceConfig>> Items;
	Text DefaultSequenceId; // of the sequence that a new game copies

	DESCRIBED(CharacterUnlockSequenceSetConfig)
};

} // namespace rooftop
