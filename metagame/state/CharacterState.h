#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/records/Describe.h"
#include "metagame/state/CharacterSkinSetState.h"
#include "metagame/state/GadgetSetState.h"
#include "metagame/state/SkillOwnerState.h"
#include "metagame/state/SkillState.h"

namespace rooftop {

// A hero.
struct CharacterState : SkillOwnerState
{
	CharacterId Id;
	int Level = 0; // 0 is known but not obtained
	Owned<GadgetSetState> GadgetSet = New;
	CharacterSkinId SelectedSkin;
	// Obsolete, like the skills of the base; see GameState::SkinSet and SkillSetState.
	Owned<CharacterSkinSetState> SkinSet = New;
	List<Owned<SkillState>> TemporarySkills = Empty;

	DESCRIBED(CharacterState)
};

} // namespace rooftop
