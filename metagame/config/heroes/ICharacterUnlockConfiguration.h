#pragma once

#include "base/records/Owned.h"
#include "base/text/Text.h"

namespace rooftop {

struct CharacterUnlockSequenceState;

// The configured orders in which heroes are unlocked, each as a new record for the saved state.
class ICharacterUnlockConfiguration
{
public:
	virtual ~ICharacterUnlockConfiguration() = default;

	virtual Owned<CharacterUnlockSequenceState> GetDefaultUnlockSequence() const = 0;
	virtual Owned<CharacterUnlockSequenceState> TryGetUnlockSequence(const Text& id) const = 0; // or null
};

} // namespace rooftop
