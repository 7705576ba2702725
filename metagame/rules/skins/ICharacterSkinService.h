#pragma once

#include "base/ids/CharacterSkinId.h"

namespace rooftop {

// The skins that the player wears and buys. Some must be earned first, `CharacterSkinUnlockers.h` tells how.
// Rewards give skins in any case.
class ICharacterSkinService
{
public:
	virtual ~ICharacterSkinService() = default;

	virtual bool CanSelectSkin(CharacterSkinId characterSkinId) const = 0;
	virtual void SelectSkin(CharacterSkinId characterSkinId) = 0;
	virtual bool CanObtainSkin(CharacterSkinId characterSkinId) const = 0;
	virtual void ObtainSkin(CharacterSkinId characterSkinId) = 0; // for its price
	virtual void RefreshSkinUnlockers() = 0;                      // at the start, for skins that are new
};

} // namespace rooftop
