#pragma once

#include "base/ids/CharacterSkinId.h"

namespace rooftop {

// How a skin becomes available.
class ICharacterSkinUnlocker
{
public:
	virtual ~ICharacterSkinUnlocker() = default;

	virtual rooftop::CharacterSkinId CharacterSkinId() const = 0;
	virtual bool IsDeferredSkinDisplay() const = 0; // the unlocked skin is presented later
	virtual bool CanUnlock() const = 0;             // the skin can be bought
};

} // namespace rooftop
