#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct CharacterSkinState
{
	CharacterSkinId Id;

	DESCRIBED(CharacterSkinState)
};

// The skins that the player owns, of all heroes.
struct CharacterSkinSetState
{
	CharacterSkinId SelectedSkin; // obsolete; see CharacterState
	List<Owned<CharacterSkinState>> Skins = Empty;

	DESCRIBED(CharacterSkinSetState)
};

} // namespace rooftop
