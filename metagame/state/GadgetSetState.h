/*
 * Records which gadgets a hero has and which are equipped.
 */
#pragma once

#include "base/ids/GadgetId.h"
#include "base/records/Describe.h"
#include "metagame/state/SkillOwnerState.h"

namespace rooftop {

struct GadgetState : SkillOwnerState
{
	GadgetId Id;

	DESCRIBED(GadgetState)
};

// The gadgets of a hero.
struct GadgetSetState
{
	// Ids only, while the records themselves stand in Gadgets.
	List<GadgetId> EquippedGadgets = Empty;
	List<Owned<GadgetState>> Gadgets = Empty;

	DESCRIBED(GadgetSetState)
};

} // namespace rooftop
