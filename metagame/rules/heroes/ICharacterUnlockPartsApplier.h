#pragma once

#include "base/records/Owned.h"

namespace rooftop {

struct CharacterParts;

// The parts of the next hero that a finished mission gives.
class ICharacterUnlockPartsApplier
{
public:
	virtual ~ICharacterUnlockPartsApplier() = default;

	virtual void ApplyUnlockParts() = 0;
	virtual Owned<CharacterParts> GetCurrentCharacterParts() const = 0; // null when no hero is left to unlock
};

} // namespace rooftop
