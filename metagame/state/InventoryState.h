/*
 * Holds the player's resources: one object for each shared kind and a list for the parts of
 * heroes.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/resources/Toxin.h"

namespace rooftop {

struct InventoryState
{
	// Qualified, as the field takes the name of its type.
	Owned<rooftop::Cash> Cash = New;
	Owned<rooftop::Toxin> Toxin = New;
	Owned<HeroToken> HeroTokens = New;
	Owned<AdToken> AdTokens = New;
	List<Owned<rooftop::CharacterParts>> CharacterParts = Empty; // one entry a hero

	DESCRIBED(InventoryState)
};

} // namespace rooftop
